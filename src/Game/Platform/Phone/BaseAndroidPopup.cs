namespace Segno.Game;

/// <summary>A short dialog with an object of its own, which goes when it is answered.</summary>
public abstract class BaseAndroidPopup : Component
{
    protected const string PopupName = "AndroidPopUp";

    public string title { get; private set; } = "";
    public string message { get; private set; } = "";

    /// <summary>The event, such as "complete", and its result.</summary>
    public Signal<string, AndroidDialogResult?> Dispatched = new();

    protected static T Open<T>(string name, string title, string message, Action<T> fill) where T : BaseAndroidPopup, new()
    {
        var popup = World.Add(new(name)).Add<T>();
        (popup.title, popup.message) = (title, message);
        fill(popup);
        popup.init();
        return popup;
    }

    /// <summary>Shows it.</summary>
    protected abstract void init();

    protected void Finish(AndroidDialogResult? result)
    {
        Dispatched.Raise("complete", result);
        SceneObject.Destroy();
    }
}

/// <summary>How a dialog has ended.</summary>
public enum AndroidDialogResult { YES, NO, RATED, REMIND, DECLINED, CLOSED }
