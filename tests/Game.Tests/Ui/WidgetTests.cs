/*
 * Tests unrelated UI components one by one, each in a small scene that is built first and then
 * added to the world. A test then changes one thing, such as the game state, the language or which
 * buttons are active, and compares the outcome at once or after some frames. The pool test needs
 * no scene and calls ObjectPool directly.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests small widgets and their behaviour over time.</summary>
public class WidgetTests : GameTest
{
    private readonly SceneObject canvas = MakeCanvas();


    [Fact]
    public void ScreensAreOffDuringARunThatLasts()
    {
        var screen = canvas.AddNode("Screen");
        screen.Add<DisableInGameplay>();
        World.Add(canvas);
        Game.ChangeState(GAMEPLAY);
        Host.RunFor(1);
        Game.ChangeState(MENU);
        // By now 2 s have passed since the run began. A wait that went on after the return to the
        // menu would have switched the screen off, so leaving the run must cancel it.
        Host.RunFor(1);
        Assert.True(screen.IsActive);
        Game.ChangeState(GAMEPLAY);
        // The new run has to last the full wait again, which lies between the 1 s above and these
        // 1.6 s.
        Host.RunFor(1.6);
        Assert.False(screen.IsActive);
        Game.ChangeState(MENU);
        Assert.True(screen.IsActive);
    }

    [Fact]
    public void PresentButtonsFormAColumnAboutItsMiddle()
    {
        var column = canvas.AddNode("Column");
        var buttons = Enumerable.Range(0, 4).Select(i => column.AddNode("Button").Add<ButtonBase>()).ToArray();
        column.Add<ButtonsController>();
        buttons[0].SceneObject.IsActive = false;
        World.Add(canvas);
        Host.Step();
        // Now the first button appears and the third one disappears, so the column must be arranged again.
        buttons[0].SceneObject.IsActive = true;
        buttons[2].SceneObject.IsActive = false;
        Host.Step();
        Assert.Equal([0f, 0, 200, 200], buttons.Select(button => button.SceneObject.RectTransform.AnchoredPosition.Y));
        // The largest offset is 200, and the column itself moves by half of it, to -100, so its
        // buttons spread evenly about the old position.
        Assert.Equal(new Vector2(0, -100), column.RectTransform.AnchoredPosition);
    }

    [Fact]
    public void AButtonActsOnceItHasComeBackAndForEachPress()
    {
        var presses = 0;
        var button = canvas.AddNode("Button").Add<Button>();
        button.SceneObject.Add<ButtonSelectStateChange>(motion => motion.pressEvent += () => presses++);
        World.Add(canvas);
        button.Click();
        Host.RunFor(0.1);
        button.Click();
        // Both clicks are still waiting for the motion to end. The second came during the motion
        // and must neither replace the first nor get lost, so two presses follow.
        Assert.Equal(0, presses);
        Host.RunFor(0.5);
        Assert.Equal((2, Vector3.One), (presses, button.Transform.LocalScale));
    }

    [Fact]
    public void AMarkStaysOverItsPointOfTheWorld()
    {
        var camera = new SceneObject("Camera") { Transform = { LocalPosition = new(0, 3, -20) } }.Add<Camera>();
        var point = new SceneObject("Point") { Transform = { LocalPosition = new(2, 1, 5) } };
        var mark = canvas.AddNode("Mark");
        var helper = mark.Add<WorldPositionHelper>(helper => helper.camera3D = camera);
        foreach (var root in new[] { camera.SceneObject, point, canvas }) World.Add(root);
        helper.Init(point.Transform);
        helper.StartAnim();
        Host.Step();
        var seen = camera.WorldToScreen(point.Transform.Position);
        // FromScreen turns the screen point into an offset from the mark, so a length near 0 means
        // that the mark lies on it.
        Assert.True(mark.RectTransform.FromScreen(new(seen.X, seen.Y)).Length() < 0.1f);

        helper.StopAnim();
        point.Transform.LocalPosition = default;
        Host.Step();
        // `seen` is still the old place: after StopAnim the mark stays there although its point
        // has moved away.
        Assert.True(mark.RectTransform.FromScreen(new(seen.X, seen.Y)).Length() < 0.1f);
    }

    [Fact]
    public void LayoutsFollowTheLanguage()
    {
        var label = canvas.AddNode("Label");
        label.Add<Text>(static text => text.Content = "abc");
        label.Add<TextShadow>();
        label.Add<FontStyleChange>(static style => style.NormalLanguages = [SystemLanguage.Russian]);
        var row = canvas.AddRow(4);
        row.SceneObject.Add<HorizontalLayoutGroupLanguageHelper>(static gaps => gaps.langParams = [new() { langName = "JA", spacing = 10 }]);
        var shown = canvas.AddNode("Shown");
        canvas.Add<LanguageActivatorScript>(activator => (activator.languagesToActivate, activator.toActivate) = (["SA", "HE"], shown));
        World.Add(canvas);
        Host.Step();
        // Each tuple holds the activation, the gap and the bold style. Only "HE" is in the
        // activator's list, only "JA" widens the gap, and only Russian turns bold off. The 4 for
        // "RU" shows that the row returns to its own gap. No step runs between the switch and the
        // reading.
        Assert.Equal([(false, 4f, true), (true, 4, true), (false, 10, true), (false, 4, false)], ((string[])["FR", "HE", "JA", "RU"]).Select(language =>
        {
            Translator.UseLanguage(language);
            return (shown.IsActive, row.Spacing.X, label.Get<Text>()!.IsBold);
        }));

        // The shadow is directly behind its text and is destroyed with it.
        var shadow = canvas.Child("Label_Shadow")!;
        // The shadow is a sibling of the label, one index before it, and not a child.
        Assert.Equal(("abc", new(5, -5), label.SiblingIndex - 1), (shadow.Get<Text>()!.Content, shadow.RectTransform.AnchoredPosition, shadow.SiblingIndex));
        label.DestroyNow();
        // The shadow may take until the next frame to go.
        Host.Step();
        Assert.Null(canvas.Child("Label_Shadow"));
    }

    [Fact]
    public void APoolGivesTheOldestAgainIfItMay()
    {
        var pool = new ObjectPool<string>();
        pool.InitPool(["A", "B", "C"], true);
        // With reuse allowed, an empty pool hands out the item that has been in use longest, so A
        // and B come round again.
        Assert.Equal("ABCAB", string.Concat(Enumerable.Range(0, 5).Select(_ => pool.Pop())));
        pool.Push("D");
        pool.Push("D");
        pool.Clear();
        // The second push of "D" adds nothing. Clear then returns the used items in the order of
        // their last Pop: C, then A and B, which were taken again after it.
        Assert.Equal("DCAB", string.Concat(pool.PoolItems));
        // Without reuse, an empty pool throws.
        pool.InitPool([], false);
        Assert.Throws<ArgumentOutOfRangeException>(() => pool.Pop());
    }
}
