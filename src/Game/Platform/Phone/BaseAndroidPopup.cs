namespace Segno.Game;

/// <summary>Base of short dialogs. Each one has its own object, which is destroyed after the answer.</summary>
public abstract class BaseAndroidPopup : Component
{
    protected const string PopupName = "AndroidPopUp";

    public string title { get; private set; } = "";
    public string message { get; private set; } = "";

    /// <summary>Raised after the answer, with the text "complete" and the result. The result of a message is null.</summary>
    public Signal<string, AndroidDialogResult?> Dispatched = new();

    protected static T Open<T>(string name, string title, string message, Action<T> fill) where T : BaseAndroidPopup, new()
    {
        var popup = World.Add(new(name)).Add<T>();
        (popup.title, popup.message) = (title, message);
        fill(popup);
        popup.init();
        return popup;
    }

    /// <summary>Shows the dialog.</summary>
    protected abstract void init();

    protected void Finish(AndroidDialogResult? result)
    {
        Dispatched.Raise("complete", result);
        SceneObject.Destroy();
    }
}

/// <summary>Result of a dialog.</summary>
public enum AndroidDialogResult { YES, NO, RATED, REMIND, DECLINED, CLOSED }
