namespace Segno.Game;

// What the view before a run is made of.
public sealed partial class CharactersBar
{
    internal static CharactersBar Make(SceneObject parent)
    {
        var root = parent.AddNode("CharactersBar");
        root.RectTransform.Stretch();
        var bar = root.Add<CharactersBar>();
        bar.UseGameStateToShowHide = true;
        bar.ShowGameStates.Add(GameState.LEVEL_PICK);
        bar.fadeInOut = true;
        bar.ShowHideDuration = Style.Normal;
        bar.CBPlayButtons = [root.AddNode("None"), AddPlay(root, "Play")];
        bar.RPPlayButtons = [AddPlay(root, "PlayFromPoint")];
        bar.ResurrectionPointWin = root.AddNode("StartPoints");
        bar.levelPickMenuButton = root.Add<LevelPickMenuButton>();
        bar.BackButton = root.AddIconButton(Icon.Back, bar.BackButtonClick).At(UiKit.TopLeft, Style.Margin, -Style.Margin);
        bar.BackButton.SceneObject.Add<BackButton>();
        return bar;
    }

    // The whole window starts the run, wherever the finger rests.
    private static SceneObject AddPlay(SceneObject root, string name)
    {
        var face = root.AddBox(name, Color.Clear);
        face.SceneObject.RectTransform.Stretch();
        var play = face.SceneObject.Add<PlayButton>();
        face.SceneObject.Add<Button>(button => button.Clicked += play.OnClicked);
        var hint = face.SceneObject.AddLabel("Tap to play", Style.Heading, bold: true).At(UiKit.Bottom, 0, 300);
        hint.SceneObject.Add<Breathing>();
        face.AsFirstChoice();
        return face.SceneObject;
    }
}
