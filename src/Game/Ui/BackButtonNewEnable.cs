namespace Segno.Game;

/// <summary>Hears the back key while its object is on.</summary>
public sealed class BackButtonNewEnable : Component
{
    [Authored] public Signal backEvent { get; set; } = new();

    /// <summary>Moves its turn to the top.</summary>
    public void AddButton()
    {
        BackButtonHandler.Remove(OnBack);
        BackButtonHandler.Add(OnBack);
    }

    protected override void OnEnable() => BackButtonHandler.Add(OnBack);

    protected override void OnDisable() => BackButtonHandler.Remove(OnBack);

    private void OnBack() => backEvent.Raise();
}
