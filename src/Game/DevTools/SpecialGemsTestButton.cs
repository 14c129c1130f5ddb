namespace Segno.Game;

/// <summary>A test button that adds gems of the season, if a season with gems is open.</summary>
public sealed class SpecialGemsTestButton : Component
{
    [Authored] public int value;

    [SceneCallable] public void Clicked() => SpecialGemsController.Instance.Increase(value);
}
