namespace Segno.Game.Tests;

public class OtherGamesTests : SettingsTest
{
    private readonly Image picture = new SceneObject("Picture").Add<Image>();
    private readonly SceneObject visible = new("Visible");

    [Fact]
    public void GamesTakeTurns()
    {
        Files["a.png"] = Files["b.png"] = new Texture(2, 2, new byte[16]).ToPng();
        Pages["games.json"] = $$"""
            {"allRoundData":[{"Name":"A","URLPlaystore":"https://example.org/a","URLImageSmall":"{{Address}}a.png"},
            {"Name":"B","URLPlaystore":"https://example.org/b","URLImageSmall":"{{Address}}b.png"}]}
            """;
        var games = Open("games.json");
        Await(() => picture.Sprite is not null, "The first game");
        var first = picture.Sprite;
        Host.RunFor(10.5);
        Assert.NotSame(first, picture.Sprite);
        games.SceneObject.IsActive = false;
        Host.RunFor(1);
        games.SceneObject.IsActive = true;
        Host.RunFor(10.5);
        Assert.Same(first, picture.Sprite);
        Assert.True(visible.IsActive);
    }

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
        // Whoever gives up leaves the place to other offers.
        Assert.Equal((isOn, isOn, false), (games.SceneObject.IsActive, offers.moreGames.IsActive, visible.IsActive));
    }

    private DataController Open(string page, RotaryUIItem? offers = null)
    {
        visible.IsActive = false;
        var root = new SceneObject("Games");
        var games = root.Add<DataController>(games =>
            (games.JsonURL, games.gameSprite, games.mainObj, games.isEndPanel, games.rotaryUIItem) = (page.Length == 0 ? "" : Address + page, picture, visible, true, offers));
        World.Add(root);
        return games;
    }
}
