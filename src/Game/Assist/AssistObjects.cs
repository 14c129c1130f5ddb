namespace Segno.Game;

/// <summary>Builds the permanent objects for help in a run, such as the bar that appears while a shield steers the line.</summary>
internal static class AssistObjects
{
    private const float BarWidth = 420;

    public static void Build(MainScene scene)
    {
        scene.Controllers.Add<HintPathSettingController>(static hints => hints.settings = [MarksOnTheFloor()]);
        SteeringSign.Add(scene.BattleCanvas);
        AddShieldBar(scene.BattleCanvas);
        AddEndButton(scene.BattleCanvas);
    }

    private static HintPathSetting MarksOnTheFloor() => new()
    {
        name = "Marks",
        TapSprite = UiKit.Picture("hintmark"),
        GoodTapSprite = UiKit.Picture("hinthit"),
        GuideLine = UiKit.Picture("hintdash"),
        lengthPattern = [1.1f, 1.1f],
    };

    private static void AddShieldBar(SceneObject canvas)
    {
        var root = canvas.AddPill("Shield", BarWidth + 150, 96, Style.Glass).At(UiKit.Top, 0, -200).SceneObject;
        root.AddIcon(Icon.Shield, 56, Style.Accent).AtStart(32);
        root.Add<ImmortalityBar>(bar =>
        {
            bar.SetFade(from: new(0, 100), Style.Normal);
            bar.fillImage = root.AddBar(BarWidth);
            bar.fillImage.SceneObject.Parent!.RectTransform.AnchoredPosition = new(Translator.rightToLeft ? -32 : 32, 0);
        });
    }

    private static void AddEndButton(SceneObject canvas)
    {
        var root = canvas.AddPill("EndRun", Style.Touch, Style.Touch, Style.Glass).At(UiKit.TopLeft, Style.Margin / 2, -Style.Margin / 2).SceneObject;
        var icon = root.AddIcon(Icon.Close, 52).At(UiKit.Middle, 0, 14);
        // Without the word, the button looks as if it only hid the bar.
        root.AddLabel("Leave", 28, bold: true).Within(Style.Touch - 28).At(UiKit.Bottom, 0, 16);
        root.Add<InstantRevivalGameplayBackButton>(button =>
        {
            button.SetFade(from: new(0, 100), Style.Normal);
            button.iconTrans = icon.Transform;
            // The icon stands 14 units above the middle of the button.
            button.clickableArea = (Style.Touch / 2 + 14) / Canvas.UnitsPerWorldUnit;
        });
    }
}
