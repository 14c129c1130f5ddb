namespace Segno.Game;

// Creates the view before a run.
public sealed partial class CharactersBar
{
    private const float BelowCounters = 172;

    // The size and the position of the back button, in interface units.
    private const float BackSize = 104;
    private const float BackInset = 20;
    private const float BackTop = 36;

    internal static CharactersBar Make(SceneObject parent)
    {
        var root = parent.AddNode("CharactersBar");
        root.RectTransform.Stretch();
        var bar = root.Add<CharactersBar>();
        bar.UseGameStateToShowHide = true;
        bar.ShowGameStates.Add(GameState.LEVEL_PICK);
        bar.fadeInOut = true;
        bar.ShowHideDuration = Style.Normal;
        bar.CBPlayButtons = [root.AddNode("None"), bar.AddPlay("Play", "Tap to play")];
        bar.RPPlayButtons = [bar.AddPlay("PlayFromPoint", "Tap to start")];
        bar.ResurrectionPointWin = root.AddPlace("StartPoints", ResurrectionPointPlane.Build());
        bar.ResurrectionPointWin.RectTransform.Stretch();
        bar.levelPickMenuButton = root.Add<LevelPickMenuButton>();
        bar.hintGuilBuyPanel = root.Add<HintGuilBuyPanel>();
        bar.BackButton = root.AddIconButton(Icon.Back, bar.BackButtonClick, size: BackSize, color: Style.Ink.WithAlpha(0.8f));
        bar.BackButton.SceneObject.AddBox("Touch", Color.Clear).Sized(Style.Touch, Style.Touch);
        // The back key must keep working after a press, because the first press can leave this view open.
        bar.BackButton.SceneObject.Add<BackButtonNewEnable>().backEvent += bar.BackButtonClick;
        bar.AddSkinBar();
        return bar;
    }

    // Places the back button on the left, or on the right for languages that are written from right to left.
    private void PlaceBackButton()
    {
        var (side, inset) = Translator.rightToLeft ? (UiKit.TopRight, -BackInset) : (UiKit.TopLeft, BackInset);
        BackButton.At(side, inset, -BackTop).SceneObject.Children[0].Get<Image>()!.Sprite = UiKit.Picture(UiKit.Backward);
    }

    // Creates a new window each time, because its colours depend on the level.
    private void OpenTowerWindow()
    {
        var shade = SceneObject.AddBox("Tower", Style.Ink.WithAlpha(0.6f));
        towerWindow = shade.SceneObject;
        towerWindow.RectTransform.Stretch();
        towerWindow.Add<PressGuard>();
        TowerEndWindow.AddSheet(towerWindow, ContinueTowerWindow, CloseTowerWindow);
    }

    // Adds an invisible button that covers the whole window, so that the player can tap anywhere.
    private SceneObject AddPlay(string name, string text)
    {
        var face = SceneObject.AddBox(name, Color.Clear);
        face.SceneObject.RectTransform.Stretch();
        var play = face.SceneObject.Add<PlayButton>();
        face.SceneObject.Add<Button>(button => button.Clicked += play.OnClicked);
        playHints.Add(SceneObject.AddTapHint(text, main: true));
        return face.SceneObject;
    }
}
