namespace Segno.Game;

/// <summary>Base of dialogs that report the chosen answer.</summary>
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
