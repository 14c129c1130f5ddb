namespace Segno.Game;

/// <summary>Gives gems of the season, once there is one that has any.</summary>
public sealed class SpecialGemsTestButton : Component
{
    [Authored] public int value;

    [SceneCallable] public void Clicked() => SpecialGemsController.Instance.Increase(value);
}
