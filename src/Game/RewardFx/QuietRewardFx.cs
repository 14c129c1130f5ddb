namespace Segno.Game;

/// <summary>Lets rewards fly to their counters. Callers have credited them already.</summary>
public sealed class RewardAnimController : Singleton<RewardAnimController>
{
    public void Initialize() { }
    public void ShowCoinsAnim(Vector3 from, int amount) => GuiSoundManager.Instance?.PlaySound(GuiSoundType.CoinsCollected);
    public void ShowCubesAnim(Vector3 from, int amount) { }
    public void ShowCrownsAnim(Vector3 from, int amount) { }
    public void ShowHeartsAnim(Vector3 from, int amount, Vector3 to, bool useTarget) { }
}
