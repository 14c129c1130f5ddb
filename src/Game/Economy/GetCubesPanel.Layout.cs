namespace Segno.Game;

public sealed partial class GetCubesPanel
{
    private const float RingSize = 460;

    [Template("Panel/GetCubesPanel")]
    public static SceneObject Build()
    {
        var panel = StorePanel.Make<GetCubesPanel>("GetCubesPanel", GameState.GET_CUBES, "Cubes", "Every run takes one cube. They come back by themselves.");
        var body = panel.SceneObject.Child("Body")!;

        body.AddPicture("glow", 1000, 1000, Style.Cube.WithAlpha(0.25f)).At(UiKit.Middle, 0, 120);
        body.AddPicture("ring", RingSize, RingSize, Style.Surface).At(UiKit.Middle, 0, 120);
        body.AddIcon(Icon.Cube, 150, Style.Cube).At(UiKit.Middle, 0, 190);
        panel.energyCount = body.AddLabel("", Style.Title, bold: true).At(UiKit.Middle, 0, 50);

        var countdown = body.AddNode("Timer");
        countdown.RectTransform.Place(UiKit.Middle, new(0, 120), new(RingSize));
        countdown.Add<CanvasGroup>();
        countdown.Add<GetCubesTimer>(timer =>
        {
            timer.Timer = countdown.AddPicture("ring", RingSize, RingSize, Style.Cube);
            timer.Timer.Kind = ImageKind.FilledCircle;
            timer.TimeLeftText = countdown.AddLabel("Next cube in {0} s").At(UiKit.Middle, 0, -RingSize / 2 - 60);
            timer.TimeLeftText.SceneObject.Get<TextTranslator>()!.textToReplace = ["{0}"];
        });
        return panel.SceneObject;
    }
}
