namespace Segno.Game;

public sealed partial class GetCubesPanel
{
    private const float RingSize = 484;

    private Text? capacity;

    // The ring that shows how full the energy is. It is empty while another ring shows the countdown to the next cube.
    private Image? share;

    [Template("Panel/GetCubesPanel")]
    public static SceneObject Build()
    {
        var panel = UiKit.MakePanel<GetCubesPanel>("GetCubesPanel", GameState.GET_CUBES);
        var card = new Card(panel, "Cubes");
        var picture = card.AddSubject(RingSize + 90);
        picture.AddPicture("glow", 700, 700, Style.Cube.WithAlpha(0.25f));
        panel.share = picture.AddRing(RingSize, Style.Cube);
        panel.share.FillAmount = 0;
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

        // The dark disc keeps the numbers readable in front of a bright sky. It covers the inner part of both rings, so that they look thin.
        picture.AddPicture("round", RingSize - 42, RingSize - 42, new(0.05f, 0.09f, 0.2f));
        ItemModel.Add(picture, Icon.Cube, 228).SceneObject.RectTransform.AnchoredPosition = new(0, 70);
        // The count is written from left to right in all languages.
        var count = picture.AddRow(4).At(UiKit.Middle, 0, -121);
        count.FollowsReading = false;
        panel.energyCount = count.SceneObject.AddLabel("", Style.Title, bold: true);
        panel.capacity = count.SceneObject.AddLabel("", Style.Heading, color: Style.QuietText);

        card.AddText(NewGameController.Instance.CanUseEnergyTimer ? "Every run takes one cube. They come back by themselves." : "Every run takes one cube.");
        card.AddVideoOrOk(WatchVideoRewardType.RECHARGE_ENERGY, Icon.Cube);
        LuckyBoxButton.AddTo(card);
        return panel.SceneObject;
    }
}
