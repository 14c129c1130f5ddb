namespace Segno.Game;

/// <summary>Base of what tells the content of a scene that the back key was pressed.</summary>
public abstract class BackKeyEvent : Component
{
    [Authored] public Signal backEvent { get; set; } = new();

    /// <summary>Moves its turn to the top.</summary>
    public void AddButton()
    {
        Unregister();
        Register();
    }

    private protected void Register() => BackButtonHandler.Add(OnBack);

    private protected void Unregister() => BackButtonHandler.Remove(OnBack);

    private void OnBack() => backEvent.Raise();
}
