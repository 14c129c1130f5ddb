namespace Segno.Game;

/// <summary>
/// A test button for the gems of a season. It has no effect, because <see cref="SpecialGemsController.Increase(int)"/> does nothing.
/// </summary>
public sealed class SpecialGemsTestButton : Component
{
    [Authored] public int value;

    [SceneCallable] public void Clicked() => SpecialGemsController.Instance.Increase(value);
}
