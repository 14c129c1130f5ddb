namespace Segno.Game;

/// <summary>A dialog that tells which of its answers was chosen.</summary>
public abstract class AndroidQuestion : BaseAndroidPopup
{
    public string yes { get; protected set; } = "";
    public string no { get; protected set; } = "";

    public Signal<AndroidDialogResult> OnComplete = new();

    protected void Complete(AndroidDialogResult result)
    {
        OnComplete.Raise(result);
        Finish(result);
    }
}
