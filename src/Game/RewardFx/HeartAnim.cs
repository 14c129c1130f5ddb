/*
 * Hearts use the flight of FlyIn, but can also take a fixed destination, and they announce their
 * end through RewardAnimController.
 */
namespace Segno.Game;

/// <summary>Hearts that fly to their counter or to another position.</summary>
public sealed class HeartAnim : FlyIn
{
    private const int FewHearts = 10;

    private protected override GameState State => GameState.HEARTANIM;

    /// <summary>
    /// Works without a HeartAnimTarget in the scene; if there is one, it still shakes at each
    /// arrival.
    /// </summary>
    public void ShowAnim(Vector3 to) => Launch(to);

    private protected override FlyInTarget? FindTarget(SceneObject root) => root.Find<HeartAnimTarget>(includeInactive: true);

    private protected override int CountFor(int amount) => CountBetween(amount, FewHearts, GameUtils.GetRemoteParameter("fullCountAmount", 100));

    private protected override void PlayStart() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.Pumpkin2);

    private protected override void PlayArrival() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.Pumpkin1, volumePercent: 65);

    /// <summary>
    /// Closes the state before listeners hear the signal. Also runs when a launch finds no target
    /// and nothing is flying.
    /// </summary>
    private protected override void End()
    {
        base.End();
        RewardAnimController.Instance.OnHeartsAnimEnd.Raise();
    }
}
