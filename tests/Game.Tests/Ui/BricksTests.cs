/*
 * Puts single interface elements on a fresh canvas and checks how they behave by themselves,
 * without starting the whole game. The layout tests compare measured sizes and positions, either
 * after arranging by hand or after a few steps of the host. The others press keys, add coins or
 * let time pass, and then read the state of the element.
 */
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game.Tests;

/// <summary>Tests the interface elements that all screens use.</summary>
public class BricksTests : GameTest
{
    private readonly SceneObject canvas;

    public BricksTests() => canvas = World.Add(MakeCanvas());

    [Fact]
    public void ACardFitsWhatItShows()
    {
        var card = new Card(canvas.AddNode("Panel").Add<CanvasGroup>(), "Settings");
        var text = card.AddText("Short");
        var more = card.AddQuiet("No", static () => { });
        var (height, line) = (Height(), text.PreferredHeight);
        text.Content = "Long enough for a second line, which finds its place above the button.";
        // The card must grow by exactly what the text gained. If the text goes from 50 to 100
        // units, the card is 50 units higher, and the gaps stay as they were.
        Assert.Equal(height + text.PreferredHeight - line, Height(), 0.1f);
        Assert.True(text.PreferredHeight > 1.5f * line);
        more.SceneObject.IsActive = false;
        // Compared with the height for the short text: hiding the button must free more room than
        // the second line of text took.
        Assert.True(Height() < height);

        float Height()
        {
            // Arranges at once, so that the height is up to date without a step of the host.
            card.Column.Get<ColumnLayout>()!.Arrange();
            return card.Column.RectTransform.Size.Y;
        }
    }

    [Fact]
    public void InAWideWindowACardsSubjectAndItsDetailsStandBesideItsTexts()
    {
        var card = new Card(canvas.AddNode("Panel").Add<CanvasGroup>(), "Settings");
        var subject = card.AddSubject(300);
        var text = card.AddText("Short").SceneObject;
        var detail = card.AsDetail(card.AddSpace(100));
        var foot = card.AddText("Foot").SceneObject;
        // The narrow case comes again after the wide one, because a card must also find its way
        // back to a single column. At a height of 1920, a width of 1440 still counts as narrow.
        foreach (var (width, isBeside) in new[] { (1080, false), (3413, true), (1440, false) })
        {
            Host.Resize(width, 1920);
            Host.Step(3);
            var way = subject.RectTransform.ScreenCenter - text.RectTransform.ScreenCenter;
            Assert.Equal(isBeside, Math.Abs(way.X) > 600);
            Assert.Equal(!isBeside, Math.Abs(way.Y) > 100 && Math.Abs(way.X) < 1);
            // In the wide layout only the subject and its detail share a column, so only their
            // order is compared. In the narrow one all four parts stand below each other.
            SceneObject[] fromTop = isBeside ? [subject, detail] : [subject, text, detail, foot];
            // The screen's Y axis points upwards, so sorting by falling Y gives the order from top
            // to bottom.
            Assert.Equal(fromTop, fromTop.OrderByDescending(static part => part.RectTransform.ScreenCenter.Y));
            Assert.Equal(isBeside, Math.Abs(detail.RectTransform.ScreenCenter.X - text.RectTransform.ScreenCenter.X) > 600);
            // The sky stays behind the subject.
            Assert.Equal(0, card.Sheet.Child("Sky")!.SiblingIndex);
        }
    }

    [Fact]
    public void ListsRunAsTheLanguageIsRead()
    {
        var grid = canvas.AddGrid(2, 100, 100);
        var tiles = Enumerable.Range(0, 3).Select(i => grid.AddNode($"{i}").RectTransform).ToArray();
        // Three tiles in two columns: read from the left they fall into columns 0, 1, 0. For "SA"
        // the row starts on the right, which gives 1, 0, 1.
        foreach (var (language, columns) in new[] { ("EN", (int[])[0, 1, 0]), ("SA", [1, 0, 1]) })
        {
            Translator.UseLanguage(language);
            grid.Get<GridLayout>()!.Arrange();
            Assert.Equal(columns, tiles.Select(static tile => tile.LocalPosition.X < 0 ? 0 : 1));
        }
    }

    [Fact]
    public void EnterPressesTheFirstChoiceThatNothingCovers()
    {
        var pressed = new List<string>();
        var below = canvas.AddButton("Below", () => pressed.Add("below")).AsFirstChoice();
        var panel = canvas.AddBox("Panel", Color.Black).Sized(1080, 1920).SceneObject;
        panel.AddButton("Above", () => pressed.Add("above")).AsFirstChoice();
        // The menu below the popup is hidden and shown again.
        below.SceneObject.IsActive = false;
        // Being shown later than the popup's button must not give this one precedence. What counts
        // is that the panel still covers it.
        below.SceneObject.IsActive = true;
        Enter();
        panel.IsActive = false;
        // A faster second press would count as a double press, which does not reach the next screen.
        Host.RunFor(0.5);
        Enter();
        Assert.Equal(["above", "below"], pressed);

        void Enter()
        {
            Host.PressKey(Key.Enter);
            Host.Step();
        }
    }

    [Fact]
    public void APriceIsQuietUntilThePlayerHasAsMuch()
    {
        var button = canvas.AddPriceButton("Continue", Icon.Coin, 100, static () => { });
        Host.Step();
        Assert.Equal(Style.Surface, button.Button.TargetGraphic!.Color);
        CoinsController.Instance.IncreaseCoins(100, ProduceSources.CoinStore, true);
        // No step lies between the coins and this check, so the button must change its colour as
        // soon as the amount reaches the price of 100.
        Assert.Equal(Style.Accent, button.Button.TargetGraphic.Color);

        // The player may receive coins while the button's screen is being destroyed. The button must not fail then.
        button.Button.AsFirstChoice();
        button.CanBeLeft = true;
        canvas.Destroy();
        CoinsController.Instance.IncreaseCoins(100, ProduceSources.CoinStore, true);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void ACountdownEndsOnce()
    {
        var ends = 0;
        var countdown = canvas.AddCountdown(GameUtils.GetServerTime().AddSeconds(62));
        countdown.Ended += () => ends++;
        Assert.Equal("1:02", countdown.Label.Content);
        Host.RunFor(5.5);
        // After 5.5 of 62 seconds, 56.5 are left, and the label rounds up to 57.
        Assert.Equal("0:57", countdown.Label.Content);
        Host.RunFor(70);
        // The 70 seconds run well past the end. The label must stop at zero instead of going
        // negative, and the event must not be raised again.
        Assert.Equal((1, "0:00"), (ends, countdown.Label.Content));
    }
}
