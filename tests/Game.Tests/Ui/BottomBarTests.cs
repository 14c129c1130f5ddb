/*
 * Builds a bar whose tabs change the game state when pressed, then drives it by swipes and by the
 * small buttons inside the tabs. Each test compares one text that joins the state with the
 * position of the marker, so a tab that changes only one of the two is noticed. Other objects are
 * laid over or under the bar's canvas to see who owns a pull. Each swipe ends with half a second
 * of running time, so that the marker has arrived before it is read.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests a bar with three tabs. A marker shows the chosen tab, and each tab has buttons that lead to its neighbours.</summary>
public class BottomBarTests : GameTest
{
    private static readonly GameState[] States = [LEVEL_PICK, MENU, SETTINGS];

    private readonly SceneObject bar;
    private readonly BottomBarButtons tabs;

    public BottomBarTests()
    {
        PopupGameStates.Instance.Fill();
        var canvas = MakeCanvas();
        bar = canvas.AddNode("Bar");
        bar.RectTransform.Size = new(900, 200);
        bar.Add<UiAnimation>(static panel =>
        {
            panel.ShowGameStates = [.. States];
            panel.UseGameStateToShowHide = true;
            panel.ShowHideDuration = 0.1f;
        });
        tabs = bar.Add<BottomBarButtons>();
        (tabs.selectedObject, tabs.parentWithButtons) = (bar.AddBox("Marker", Color.White).SceneObject.RectTransform, bar.RectTransform);
        for (var i = 0; i < States.Length; i++) AddTab(i);
        World.Add(canvas);
        Game.ChangeState(MENU);
        Host.RunFor(0.5);
    }

    /// <summary>
    /// The tabs stand at -300, 0 and 300, so the marker's X names the tab: "SETTINGS 300" means
    /// that state and marker agree on the third one.
    /// </summary>
    private string Seen => $"{State} {tabs.selectedObject!.AnchoredPosition.X}";

    [Fact]
    public void SwipesLeadToTheNeighbourOfTheTabThatWasPressedLast()
    {
        Assert.Equal("MENU 0", Seen);
        // No tab has been pressed yet, so the only neighbour is the first tab.
        Swipe(300);
        Assert.Equal("MENU 0", Seen);
        // A pull to the left leads to the next tab. With none pressed yet that is LEVEL_PICK, the
        // first, even though the state is MENU.
        Swipe(-300);
        Assert.Equal("LEVEL_PICK -300", Seen);
        // Neither counts: 50 is too short, and a vertical drift of 16 is too much even for a long
        // pull.
        Swipe(-50);
        Swipe(-300, drift: 16);
        Assert.Equal("LEVEL_PICK -300", Seen);
        // Just enough on both counts, 51 sideways and 15 of drift, so this leads to MENU. The next
        // swipe reaches SETTINGS, and the last one finds no further neighbour and changes nothing.
        Swipe(-51, drift: 15);
        Swipe(-300);
        Swipe(-300);
        Assert.Equal("SETTINGS 300", Seen);
    }

    [Fact]
    public void APullOnSomethingThatMovesSidewaysIsItsOwnAndNoOtherPressesWhatItBeganOn()
    {
        var presses = 0;
        var under = bar.Parent!.AddBox("Under", Color.White).Sized(2000, 3000);
        under.SceneObject.Add<Button>(button => button.Clicked += () => presses++);
        // The lowest sibling index puts the button behind the bar. The pull begins on it, yet must
        // count as a swipe and not as a click, so the number of presses stays 0.
        under.SceneObject.SiblingIndex = 0;
        Swipe(-300);
        Assert.Equal(("LEVEL_PICK -300", 0), (Seen, presses));
        // Added last, this list lies on top and scrolls sideways, so it keeps the pull for itself.
        // Otherwise the swipe would have led from LEVEL_PICK to MENU.
        var list = bar.Parent!.AddBox("List", Color.Clear).Sized(2000, 3000).SceneObject.Add<ScrollView>();
        list.Content = list.SceneObject.AddNode("Content").RectTransform;
        (list.IsHorizontal, list.IsVertical) = (true, false);
        Swipe(-300);
        Assert.Equal("LEVEL_PICK -300", Seen);
    }

    [Fact]
    public void APullOnAPageThatCoversTheTabsDoesNotReachThem()
    {
        var page = bar.Parent!.AddBox("Page", Color.White).Sized(2000, 3000).SceneObject;
        Swipe(-300);
        Assert.Equal("MENU 0", Seen);
        page.IsActive = false;
        Swipe(-300);
        Assert.Equal("LEVEL_PICK -300", Seen);
    }

    [Fact]
    public void IndicatorsPressTheNeighbours()
    {
        // The first tab has nothing before it and the last nothing after it. Their spare
        // indicators must be gone from the children, not just hidden, because names are listed
        // without regard to activity.
        Assert.Equal(["Next", "Previous Next", "Previous"],
            bar.FindAll<SceneObjectStateActivator>(true).Select(part => string.Join(" ", part.SceneObject.Children.Select(child => child.Name))));
        bar.Child("MENU")!.Child("Indicator")!.Child("Next")!.Get<Button>()!.Click();
        Host.RunFor(0.5);
        Assert.Equal("SETTINGS 300", Seen);
        // Swiping back from SETTINGS to MENU shows that a press through an indicator also counts
        // as the last pressed tab.
        Swipe(300);
        Assert.Equal("MENU 0", Seen);
    }

    private void AddTab(int index)
    {
        var tab = bar.AddBox(States[index].ToString(), Color.White).Sized(300, 200).At(UiKit.Middle, (index - 1) * 300).SceneObject;
        var change = tab.Add<ChangeStateButton>(button => button.stateToChange = States[index]);
        tab.Add<Button>(button => button.Clicked += change.Clicked);
        var indicator = tab.AddNode("Indicator");
        indicator.Add<SceneObjectStateActivator>();
        indicator.AddNode("Previous").Add<Button>();
        indicator.AddNode("Next").Add<Button>();
    }

    // Moves in several steps, so that the vertical drift is noticed before the swipe is long enough.
    private void Swipe(float way, float drift = 0)
    {
        var start = new Vector2(360, 1000);
        Host.Press(start);
        Host.Step();
        Host.MoveTo(start + new Vector2(0, drift));
        Host.Step();
        Host.MoveTo(start + new Vector2(way, drift));
        Host.Step(3);
        Host.Release();
        Host.RunFor(0.5);
    }
}
