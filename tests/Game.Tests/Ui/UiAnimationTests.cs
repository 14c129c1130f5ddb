/*
 * Shows and hides UiAnimation panels, by direct calls or through Game.ChangeState, and checks
 * their position, alpha, active flag and events. Make configures a panel, subscribes listeners
 * that write to the shared `events` list and only then puts it on the live canvas. The start of a
 * panel can already write to that list, so tests clear it or skip its first part before they
 * compare. Runs of 1.1 s give a movement time to end.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests panels that move on request or with the game state.</summary>
public class UiAnimationTests : GameTest
{
    private readonly List<string> events = [];
    private readonly SceneObject canvas = MakeCanvas();

    public UiAnimationTests()
    {
        // The popup states must be known before the first change of state, or a popup would hide
        // the menu like any other screen.
        PopupGameStates.Instance.Fill();
        World.Add(canvas);
    }


    [Fact]
    public void FollowsTheStatesThatItBelongsTo()
    {
        // Neither panel belongs to the state at the start, so the menu must go inactive without
        // any change of state.
        var menu = Make(panel => panel.ShowGameStates = [MENU]);
        var question = Make(panel => panel.ShowGameStates = [QUESTION_POP_UP]);
        Host.RunFor(1.1);
        Assert.False(menu.SceneObject.IsActive);

        Game.ChangeState(MENU);
        Host.RunFor(1.1);
        Assert.True(menu is { IsShowed: true, IsAnimating: false });
        Assert.Equal(menu.ShowPos, menu.rectTrans.AnchoredPosition);

        // A popup does not hide the screen below it.
        Game.ChangeState(QUESTION_POP_UP);
        Assert.True(menu.IsShowed);
        Game.CloseState(QUESTION_POP_UP, true);

        // The first argument shortens the animation to 5 % of its duration. The panel of a popup does not hide with other panels.
        question.ShowNow();
        Game.ChangeState(SETTINGS, new UiAnimationStateChangeSettings(0.05f), new UiAnimationStateChangeSettings(9));
        // The 0.1 s are enough only if the hiding menu uses the first settings; the factor 9 of
        // the second would keep it moving far longer.
        Host.RunFor(0.1);
        Assert.False(menu.SceneObject.IsActive);
        Assert.True(question.IsShowed);
    }

    [Fact]
    public void IsStillSeenBelowTheCardsThatLieOverItAndHearsOfEachChange()
    {
        var menu = Make(static panel => (panel.ShowGameStates, panel.StayGameStates, panel.fadeInOut) = ([MENU], [GET_CUBES], true));
        // A state in `StayGameStates` keeps a panel that is already there but does not bring up
        // one that is hidden.
        Game.ChangeState(GET_CUBES);
        Host.RunFor(1.1);
        Assert.False(menu.SceneObject.IsActive);

        Game.ChangeState(MENU);
        Host.RunFor(1.1);
        events.Clear();
        Game.ChangeState(GET_CUBES);
        Host.RunFor(1.1);
        // The panel counts as hidden, yet its object stays active and opaque in spite of
        // `fadeInOut`.
        Assert.Equal((true, false, 1), (menu.SceneObject.IsActive, menu.IsShowed, menu.canvasGroup!.Alpha));
        Game.ChangeState(MENU);
        Host.RunFor(0.1);
        // Since it never faded, the panel is opaque right after the return instead of starting
        // from 0.
        Assert.Equal((true, 1), (menu.IsShowed, menu.canvasGroup.Alpha));
        Host.RunFor(1);
        // "hidden" is missing because the panel only lost its state and never left the screen.
        Assert.Equal(["hide", "show", "shown"], events);

        // Changes directly from the popup to another screen.
        Game.ChangeState(GET_CUBES);
        // The panel already counts as hidden here, so this change must still make it leave for
        // real.
        Game.ChangeState(SETTINGS);
        Host.RunFor(1.1);
        Assert.False(menu.SceneObject.IsActive);
    }

    [Fact]
    public void AtOnceMeansBeforeTheCallReturns()
    {
        var panel = Make(panel => panel.UseGameStateToShowHide = false);
        panel.Show(0, ["argument"]);
        panel.ShowNow();
        // The argument is delivered before "show", and "show" comes once although both Show and
        // ShowNow were called. No frame runs in between, so ShowNow must finish the work by
        // itself.
        Assert.Equal(["argument", "show", "shown"], events.Skip(events.IndexOf("argument")));
        Assert.True(panel.SceneObject.IsActive);

        events.Clear();
        panel.HideNow();
        Assert.Equal(["hide", "hidden"], events);
        Assert.False(panel.SceneObject.IsActive);
    }

    [Fact]
    public void MovesWhileTheGameStandsStill()
    {
        var panel = Make(panel => (panel.UseGameStateToShowHide, panel.fadeInOut) = (false, true));
        // With a time scale of 0, the panel can only move on unscaled time. After 0.5 s it must be
        // between its two ends.
        Clock.TimeScale = 0;
        panel.Show();
        Host.RunFor(0.5);
        Assert.InRange(panel.rectTrans.AnchoredPosition.X, 1, 99);
        Assert.InRange(panel.canvasGroup!.Alpha, 0.1f, 0.9f);

        // A panel that turns back during its movement does not raise "shown".
        panel.Hide();
        Host.RunFor(1.1);
        Assert.DoesNotContain("shown", events);
        Assert.Equal((false, panel.HidePos), (panel.SceneObject.IsActive, panel.rectTrans.AnchoredPosition));
    }

    [Fact]
    public void MayBeShownAgainByAListenerOfItsEnd()
    {
        var panel = Make(panel => panel.UseGameStateToShowHide = false);
        panel.ShowNow();
        panel.OnHideEnd += panel.ShowNow;
        // The listener shows the panel again inside this call, so HideNow must not deactivate the
        // object after it raises OnHideEnd.
        panel.HideNow();
        Assert.True(panel is { IsShowed: true, SceneObject.IsActive: true });
    }

    [Fact]
    public void ItsButtonsReactOnlyWhileItIsShown()
    {
        var panel = Make(panel => panel.UseGameStateToShowHide = false);
        var own = panel.SceneObject.AddButton("Own", static () => { });
        // "Foreign" lies below the outer panel too, but the nested UiAnimation is nearer. Hiding
        // the outer panel must leave that button alone.
        var inner = panel.SceneObject.AddNode("Inner").Add<UiAnimation>().SceneObject.AddButton("Foreign", static () => { });
        Controller.OnGameInited.Raise();
        panel.ShowNow();
        panel.HideNow();
        Assert.Equal((false, true), (own.IsInteractable, inner.IsInteractable));
    }

    /// <summary>
    /// SetParent comes last because the canvas is already live: `fill` and the listeners must be in
    /// place before the panel starts. The first argument passed to Show must be a string, since the
    /// listener casts it.
    /// </summary>
    private UiAnimation Make(Action<UiAnimation> fill)
    {
        var panel = SceneObject.Rect("Panel").Add<UiAnimation>();
        panel.UseGameStateToShowHide = true;
        panel.HidePos = new(100, 0);
        fill(panel);
        panel.OnShowParam += args => events.Add((string)args[0]);
        panel.OnShow += () => events.Add("show");
        panel.OnShowEnd += () => events.Add("shown");
        panel.OnHide += () => events.Add("hide");
        panel.OnHideEnd += () => events.Add("hidden");
        panel.SceneObject.SetParent(canvas, keepWorldPose: false);
        return panel;
    }
}
