/*
 * Feeds layout parameters to the safe area controller and checks what it accepts, then how a
 * canvas with a notch makes room. Parameters are placed in the plugin manager of the world, and
 * two steps of the host let them take effect, so the controller must be initialised before they
 * are set. The second test measures the result by pressing just inside and just outside the edges
 * of a button.
 */
namespace Segno.Game.Tests;

/// <summary>Tests how the interface adapts to the screens of phones.</summary>
public class SafeAreaTests : GameTest
{
    private readonly List<string> events = [];

    private static SafeAreaController Area => SafeAreaController.Instance;

    /// <summary>
    /// Padding takes two numbers, parted by a semicolon or a colon, with spaces allowed. Three
    /// numbers, letters, negative values and NaN leave the default in place. Each parameter is
    /// judged by itself: "12;34;56" is refused while the 0.5 beside it is taken.
    /// </summary>
    [Theory]
    [InlineData("", "", "0;0 1", false)]
    [InlineData("12;34", "", "12;34 1", true)]
    [InlineData(" 12 : 3.5", "", "12;3.5 1", true)]
    [InlineData("12;34;56", "0.5", "0;0 0.5", true)]
    [InlineData("a;34", "NaN", "0;0 1", false)]
    [InlineData("-9;34", "-1", "0;0 1", false)]
    public void TakesWhatIsSetFromAfar(string padding, string multiplier, string expected, bool isTold)
    {
        Area.SafeAreaInitDoneEvent += () => events.Add("told");
        Area.Inits();
        SetParameters(
            ("GAME_IPHONE_X_HORIZONTAL_PADDING", padding),
            ("GAME_IPHONE_X_VERTICAL_PADDING", "1;2"),
            ("GAME_IPHONE_X_DOWN_SCALE_MULTIPLIER", multiplier),
            ("GAME_IPHONE_X_ORIENTATIONS", "PortraitUD; landscapeleft"));
        Assert.Equal(expected, FormattableString.Invariant($"{Area.iPhoneXHorizontalPadding.X};{Area.iPhoneXHorizontalPadding.Y} {Area.DownScaleMultiplier}"));
        // The vertical padding stays at 110 on both sides, although "1;2" was set and is well
        // formed.
        Assert.Equal(new Vector2(110), Area.iPhoneXVerticalPadding);
        // Names are read without regard to case or spaces, and the short form PortraitUD is
        // understood.
        Assert.Equal(ScreenOrientations.PortraitUpsideDown | ScreenOrientations.LandscapeLeft, Screen.AllowedOrientations);
        PluginManager.PluginManagerIsReadyEvent.Raise();
        // Raising the event once more must not tell the listeners again, nor tell them at all if
        // no usable value came.
        Assert.Equal(isTold ? ["told"] : [], events);
    }

    [Fact]
    public void ANotchLeavesLessRoomToTheContentButNotToBackgrounds()
    {
        AndroidUtilitiesManager.Instance.HasNotch = true;
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        canvas.SceneObject.Add<SafeAreaCanvas>();
        var back = canvas.SceneObject.AddBox("Back", Color.Black);
        back.SceneObject.Add<SafeAreaStretch>();
        var button = canvas.SceneObject.AddBox("Button", Color.White).Sized(100, 100).At(UiKit.Top).MakeButton(() => events.Add("pressed"));
        World.Add(canvas.SceneObject);
        Host.Step();
        // 2360 is 1920 and twice the two paddings of 110. With the multiplier at 0.5, as below,
        // half of that is added, which gives 2140.
        Assert.Equal(new Vector2(1080, 2360), canvas.ReferenceResolution);
        Assert.Equal(canvas.SceneObject.RectTransform.Size, back.SceneObject.RectTransform.Size);

        // The button starts 110 units below the upper edge of the screen. The units are smaller than usual, because the canvas is taller.
        var unit = 1280f / 2360;
        // The button covers 110 to 210 units below the upper edge. Presses at 112 and 208 hit it,
        // those at 108 and 212 miss by two units, so exactly two are counted.
        Press(1280 - 112 * unit);
        Press(1280 - 208 * unit);
        Press(1280 - 108 * unit);
        Press(1280 - 212 * unit);
        Assert.Equal(["pressed", "pressed"], events);

        Area.Inits();
        SetParameters(("GAME_IPHONE_X_HORIZONTAL_PADDING", "30;30"), ("GAME_IPHONE_X_DOWN_SCALE_MULTIPLIER", "0.5"));
        Assert.Equal(new Vector2(1140, 2140), canvas.ReferenceResolution);
        // The button now sits in an inner area that is smaller than the canvas by the full
        // paddings, 30 + 30 across and 110 + 110 down. The multiplier does not shrink them.
        Assert.Equal(canvas.SceneObject.RectTransform.Size - new Vector2(60, 220), button.SceneObject.Parent!.RectTransform.Size);
        Assert.Equal(canvas.SceneObject.RectTransform.Size, back.SceneObject.RectTransform.Size);
    }

    private void Press(float y)
    {
        Host.Press(new(360, y));
        Host.Release();
        Host.Step();
    }

    // Sets the parameters before the platform is ready, when downloaded settings would arrive.
    private void SetParameters(params (string Key, string Value)[] parameters)
    {
        World.Find<EditorPluginManager>()!.LocalParameters = parameters.ToDictionary(entry => entry.Key, entry => entry.Value);
        Host.Step(2);
    }
}
