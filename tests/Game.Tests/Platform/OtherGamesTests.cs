/*
 * Covers three ways to show other games: a picture that changes by itself, a promotion card with
 * an icon and a red dot, and a list with one entry for each game. `Open` builds the changing
 * picture from a page served by the test, and `picture` and `visible` are where its result can be
 * seen. The other two tests build their scene objects by hand and call the refresh methods
 * directly.
 */
namespace Segno.Game.Tests;

public class OtherGamesTests : SettingsTest
{
    private readonly Image picture = new SceneObject("Picture").Add<Image>();
    private readonly SceneObject visible = new("Visible");

    [Fact]
    public void GamesTakeTurns()
    {
        // Both files have the same content, so the games can only be told apart by the identity of
        // their sprites, which the checks below use.
        Files["a.png"] = Files["b.png"] = new Texture(2, 2, new byte[16]).ToPng();
        Pages["games.json"] = $$"""
            {"allRoundData":[{"Name":"A","URLPlaystore":"https://example.org/a","URLImageSmall":"{{Address}}a.png"},
            {"Name":"B","URLPlaystore":"https://example.org/b","URLImageSmall":"{{Address}}b.png"}]}
            """;
        var games = Open("games.json");
        Await(() => picture.Sprite is not null, "The first game");
        var first = picture.Sprite;
        // This is just longer than one turn, so the second game is showing afterwards.
        Host.RunFor(10.5);
        Assert.NotSame(first, picture.Sprite);
        // Turning the object off and on must not stop the turns. With two games the next turn
        // leads back to the first, and the same sprite object shows that its picture was kept.
        games.SceneObject.IsActive = false;
        Host.RunFor(1);
        games.SceneObject.IsActive = true;
        Host.RunFor(10.5);
        Assert.Same(first, picture.Sprite);
        Assert.True(visible.IsActive);
    }

    /// <summary>
    /// Without an address, a readable page or an entry, the object turns itself off. The last case
    /// has an entry but no picture for it, so the object stays on and keeps its place while nothing
    /// becomes visible.
    /// </summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData("nothing here", false)]
    [InlineData("""{"allRoundData":[]}""", false)]
    [InlineData("""{"allRoundData":[{"Name":"A","URLImageSmall":"missing"}]}""", true)]
    public void WithoutThemThereIsNothingToSee(string? page, bool isOn)
    {
        if (page is not null) Pages["games.json"] = page.Replace("missing", Address + "missing");
        var offers = new SceneObject("Offers").Add<RotaryUIItem>();
        (offers.isMoreGames, offers.moreGames) = (true, new("Place"));
        var games = Open(page is null ? "" : "games.json", offers);
        Host.Step(10);
        // If no other game can be loaded, the space is left to other offers.
        Assert.Equal((isOn, isOn, false), (games.SceneObject.IsActive, offers.moreGames.IsActive, visible.IsActive));
    }

    [Fact]
    public void ACardHidesAgainAndItsRedDotIsSeenOnce()
    {
        var (dot, content, icon) = (new SceneObject("Dot"), SceneObject.Rect("Card"), SceneObject.Rect("Icon").Add<TextureImage>());
        var button = SceneObject.Rect("Promotion").Add<CrossPromoButton>(button =>
        {
            button.NewIcon = dot;
            button.Content = content;
            button.PromoGameImage = icon;
            button.animationType = CrossPromoButton.AnimationType.ICON_JUMP;
        });
        var canvas = World.Add(MakeCanvas());
        foreach (var part in (ReadOnlySpan<SceneObject>)[content, icon.SceneObject, button.SceneObject]) part.SetParent(canvas);
        Host.Step();
        // The card stays hidden until `RefreshView` brings it data.
        Assert.Equal((false, false), (button.SceneObject.IsActive, button.IsActive));
        var card = new PromoCardData { show_red_dot_setting_card = "1" };
        button.RefreshView(card);
        // The first refresh writes "0" back into the card's data. That is why the second refresh
        // with the same card shows no dot.
        Assert.Equal((true, true, "0"), (button.IsActive, dot.IsActive, card.show_red_dot_setting_card));
        // The icon starts at a height of -70, so a height above 0 after 1.5 seconds can only come
        // from its jump.
        Assert.Equal(new(220, -70), icon.SceneObject.RectTransform.AnchoredPosition);
        Host.RunFor(1.5);
        Assert.True(icon.SceneObject.RectTransform.AnchoredPosition.Y > 0);
        button.RefreshView(card);
        Assert.False(dot.IsActive);
    }

    [Fact]
    public void EachGameOfTheListHasAnEntry()
    {
        var list = new SceneObject("List");
        var origin = new SceneObject("Game", list).Add<MoreGamesGameButton>();
        origin.GameTitle = new SceneObject("Title", origin.SceneObject).Add<Text>();
        origin.SceneObject.IsActive = false;
        var button = new SceneObject("Button", list).Add<MoreGamesButton>();
        World.Add(list);
        // The number goes up and then down, so both missing entries and entries left from the
        // round before are noticed.
        foreach (var count in (ReadOnlySpan<int>)[1, 3, 2])
        {
            button.familyGameData = [.. Enumerable.Range(0, count).Select(static number => new FamilyGameData { title = $"Game {number}" })];
            button.RefreshButtons();
            Host.Step();
            Assert.Equal(count, World.FindAll<MoreGamesGameButton>().Count);
        }
    }

    /// <summary>
    /// `visible` is turned off first, so it is only on later if the controller did it. The fields
    /// are set while the component is being added, before the object enters the world. An empty
    /// page gives an empty address instead of the bare address of the test server.
    /// </summary>
    private DataController Open(string page, RotaryUIItem? offers = null)
    {
        visible.IsActive = false;
        var root = new SceneObject("Games");
        var games = root.Add<DataController>(games =>
        {
            games.JsonURL = page.Length == 0 ? "" : Address + page;
            games.gameSprite = picture;
            games.mainObj = visible;
            games.isEndPanel = true;
            games.rotaryUIItem = offers;
        });
        World.Add(root);
        return games;
    }
}
