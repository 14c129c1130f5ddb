namespace Segno.Game;

/// <summary>Hears the back key as long as it exists.</summary>
public sealed class BackButtonNew : Component
{
    [Authored] public Signal backEvent { get; set; } = new();

    /// <summary>Moves its turn to the top.</summary>
    public void AddButton()
    {
        BackButtonHandler.Remove(OnBack);
        BackButtonHandler.Add(OnBack);
    }

    protected override void Awake() => BackButtonHandler.Add(OnBack);

    protected override void OnDestroy() => BackButtonHandler.Remove(OnBack);

    private void OnBack() => backEvent.Raise();
}
