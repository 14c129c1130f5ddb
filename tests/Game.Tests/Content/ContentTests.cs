namespace Segno.Game.Tests;

/// <summary>Builds everything there is once. It enters the world switched off: references are checked, nothing wakes.</summary>
public class ContentTests : GameTest
{
    [Fact]
    public void EveryTemplateIsWhole()
    {
        foreach (var path in World.Templates) Enter(World.Build(path)!);
    }

    [Fact]
    public void EveryPanelOpensWithItsState()
    {
        // Whoever needs this one brings it along.
        foreach (var path in World.Templates.Except(["Panel/CoinsRewardPopup"]))
        {
            var states = World.Build(path)!.Get<UiAnimation>() is { UseGameStateToShowHide: true } panel ? panel.ShowGameStates : [];
            Assert.True(states.Count == 0 || states.Exists(state => StatePanel.Of(state)?.Path == path), $"StatePanel does not say that {states.FirstOrDefault()} opens {path}.");
        }
    }

    [Fact]
    public void EverySceneIsWhole()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(ContentFolder, "levels"), "*.json", SearchOption.AllDirectories))
            Enter(SceneFile.Read(File.ReadAllText(file), Path.GetRelativePath(ContentFolder, file)));
    }

    private static void Enter(SceneObject root)
    {
        root.IsActive = false;
        World.Add(root).Destroy();
    }
}
