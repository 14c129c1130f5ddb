namespace Segno.Game;

public sealed partial class GetCubesPanel
{
    private const float RingSize = 400;

    [Template("Panel/GetCubesPanel")]
    public static SceneObject Build()
    {
        var panel = UiKit.MakePanel<GetCubesPanel>("GetCubesPanel", GameState.GET_CUBES);
        var card = new Card(panel, "Cubes");
        var picture = card.AddSubject(RingSize + 120);
        picture.AddPicture("glow", 700, 700, Style.Cube.WithAlpha(0.25f));
        picture.AddPicture("ring", RingSize, RingSize, Style.Surface);
        picture.AddIcon(Icon.Cube, 130, Style.Cube).At(UiKit.Middle, 0, 60);
        panel.energyCount = picture.AddLabel("", Style.Title, bold: true).At(UiKit.Middle, 0, -68);

        var countdown = picture.AddNode("Timer");
        countdown.RectTransform.Stretch();
        countdown.Add<CanvasGroup>();
        countdown.Add<GetCubesTimer>(timer =>
        {
            timer.Timer = countdown.AddPicture("ring", RingSize, RingSize, Style.Cube);
            timer.Timer.Kind = ImageKind.FilledCircle;
            timer.TimeLeftText = countdown.AddLabel("Next cube in {0} s").Within(Card.Inner).At(UiKit.Bottom);
            timer.TimeLeftText.SceneObject.Get<TextTranslator>()?.textToReplace = ["{0}"];
        });
        card.AddText(NewGameController.Instance.CanUseEnergyTimer ? "Every run takes one cube. They come back by themselves." : "Every run takes one cube.");
        card.AddVideoOrOk(WatchVideoRewardType.RECHARGE_ENERGY, Icon.Cube);
        LuckyBoxButton.AddTo(card);
        return panel.SceneObject;
    }
}
