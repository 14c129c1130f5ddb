namespace Segno.Game;

/// <summary>A test button for the gems of a season. It has no effect, because no season is open.</summary>
public sealed class SpecialGemsTestButton : Component
{
    [Authored] public int value;

    [SceneCallable] public void Clicked() => SpecialGemsController.Instance.Increase(value);
}
