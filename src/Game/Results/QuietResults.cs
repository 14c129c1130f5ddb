namespace Segno.Game;

internal static class QuietResults
{
    /// <summary>Whether a hint is offered before the next screen; none is.</summary>
    public static bool DeferStateForHintOffer(this LevelStartHintRescueModel model, GameState next) => false;
}
