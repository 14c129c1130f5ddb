namespace Segno.Game;

/// <summary>The base of components that receive the back key and then raise a signal.</summary>
public abstract class BackKeyEvent : Component
{
    [Authored] public Signal backEvent { get; set; } = new();

    /// <summary>Makes this component the first to receive the back key.</summary>
    public void AddButton()
    {
        Unregister();
        Register();
    }

    private protected void Register() => BackButtonHandler.Add(OnBack);

    private protected void Unregister() => BackButtonHandler.Remove(OnBack);

    private void OnBack() => backEvent.Raise();
}
