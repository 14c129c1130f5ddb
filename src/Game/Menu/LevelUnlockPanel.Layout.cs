namespace Segno.Game;

public sealed partial class LevelUnlockPanel
{
    [Authored] private Text heading = null!;
    [Authored] private SceneObject stage = null!;
    [Authored] private PriceButton price = null!;

    [Template("Panel/UnlockLevelPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<LevelUnlockPanel>("UnlockLevelPanel", GameState.LEVEL_UNLOCK);
        var card = new Card(panel, "");
        panel.heading = card.Heading!;
        panel.stage = card.AddLevelStage();
        panel.openScoreText = card.AddText("");
        var note = card.AddText("");
        (panel.LuckyBoxContent, panel.LuckyBoxTitleTranslator) = (note.SceneObject, note.SceneObject.Add<TextTranslator>());
        note.SceneObject.IsActive = false;

        panel.price = card.AddPrice("Unlock", Icon.Coin, 0, static () => { });
        panel.UnlockLevelButton = panel.price.SceneObject;
        panel.UnlockLevelButton.Add<UnlockLevelBtn>();
        panel.price.Instead = card.AddQuiet("Try once", panel.OnClickTryPlay, Icon.Video).AsFirstChoice();
        panel.WatchVideoButton = panel.price.Instead.SceneObject;
        panel.SceneObject.Add<WatchVideoBtn>(static video => video.setRewardType(WatchVideoRewardType.UNLOCK_LEVEL_MAIN_TRY));
        card.AddClose().Clicked += panel.CloseButtonClicked;
        return panel.SceneObject;
    }

    private void ShowModel(LevelBase level)
    {
        heading.Content = level.Title;
        price.Price = UnlockLevelButton.Get<UnlockLevelBtn>()!.Price;
        stage.ShowModel(level);
    }
}
