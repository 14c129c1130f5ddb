namespace Segno.Game;

/// <summary>
/// Shows rewards that fly to their counters. This is only an animation: callers must credit the reward first. <see cref="Rewards"/> does both.
/// </summary>
public sealed class RewardAnimController : Singleton<RewardAnimController>
{
    /// <summary>Raised when no more hearts are flying.</summary>
    public Signal OnHeartsAnimEnd = new();

    /// <summary>Start position of the latest flight. <see cref="amount"/> is the amount of its reward.</summary>
    public Vector3 startPosition { get; private set; }
    public int amount { get; private set; }

    public void Initialize() => startPosition = Vector3.Zero;

    public void ShowCoinsAnim(Vector3 from, int amount) => Show<CoinsAnim>(GameState.COINSANIM, from, amount, static coins => coins.ShowAnim());

    public void ShowCubesAnim(Vector3 from, int amount) => Show<CubesAnim>(GameState.CUBESANIM, from, amount, static cubes => cubes.ShowAnim());

    public void ShowCrownsAnim(Vector3 from, int amount) => Show<CrownAnim>(GameState.CROWNANIM, from, amount, static crowns => crowns.ShowAnim());

    /// <summary>Shows hearts that fly to their counter. With `useTarget` they fly to the position `to` instead.</summary>
    public void ShowHeartsAnim(Vector3 from, int amount, Vector3 to, bool useTarget) => Show<HeartAnim>(GameState.HEARTANIM, from, amount, hearts =>
    {
        if (useTarget) hearts.ShowAnim(to);
        else hearts.ShowAnim();
    });

    // Shows a flight of items. Earlier flights of the same type continue.
    private void Show<T>(GameState state, Vector3 from, int amount, Action<T> show) where T : FlyIn
    {
        (startPosition, this.amount) = (from, amount);
        // Without the main scene there is no counter to fly to.
        if (StatePanel.Of(state)?.Parent.OrNull() is null) return;
        var game = GameController.Instance;
        if (!game.HasPanel(state)) game.ChangeState(state, false);
        if (game.GetPanel(state).OrNull()?.Get<T>() is { } flight) show(flight);
    }
}
