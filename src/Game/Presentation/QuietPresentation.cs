namespace Segno.Game;

/// <summary>Plays a list of animations on its object.</summary>
public sealed class AnimContainer : Component
{
    public void StartAnim() { }
    public void StartAnim(float addDelay) { }
    public void StartAnim(bool now) { }
    public void StopAnim(bool now) { }
}
