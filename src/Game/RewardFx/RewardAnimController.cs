namespace Segno.Game;

/// <summary>
/// Lets rewards fly to their counters from where they were earned. It credits nothing: <see cref="Rewards"/> does both, other callers credit first,
/// in the same call.
/// </summary>
public sealed class RewardAnimController : Singleton<RewardAnimController>
{
    /// <summary>The last heart has landed.</summary>
    public Signal OnHeartsAnimEnd = new();

    /// <summary>Where the flight that is being sent off begins, and what it shows.</summary>
    public Vector3 startPosition { get; private set; }
    public int amount { get; private set; }

    public void Initialize() => startPosition = Vector3.Zero;

    public void ShowCoinsAnim(Vector3 from, int amount) => Show<CoinsAnim>(GameState.COINSANIM, from, amount, static coins => coins.ShowAnim());

    public void ShowCubesAnim(Vector3 from, int amount) => Show<CubesAnim>(GameState.CUBESANIM, from, amount, static cubes => cubes.ShowAnim());

    public void ShowCrownsAnim(Vector3 from, int amount) => Show<CrownAnim>(GameState.CROWNANIM, from, amount, static crowns => crowns.ShowAnim());

    /// <summary>The hearts fly to a place of their own only if it is asked for.</summary>
    public void ShowHeartsAnim(Vector3 from, int amount, Vector3 to, bool useTarget) => Show<HeartAnim>(GameState.HEARTANIM, from, amount, hearts =>
    {
        if (useTarget) hearts.ShowAnim(to);
        else hearts.ShowAnim();
    });

    // One that still flies takes the new ones along.
    private void Show<T>(GameState state, Vector3 from, int amount, Action<T> show) where T : FlyIn
    {
        (startPosition, this.amount) = (from, amount);
        // Without the main scene there is nowhere to fly.
        if (StatePanel.Of(state)?.Parent.OrNone() is null) return;
        var game = GameController.Instance;
        if (!game.HasPanel(state)) game.ChangeState(state, false);
        if (game.GetPanel(state).OrNone()?.Get<T>() is { } flight) show(flight);
    }
}
