using System.Text.Json;

namespace Segno.Game;

// Downloads the list of other games to advertise, and the images of these games.
public sealed partial class Controller
{
    private const int MoreGamesPlaces = 4;

    private bool moreGamesFailed;

    [Authored] public string moreGamesDataUrl { get; set; } = "";

    public RoundData[] moregamesData { get; private set; } = new RoundData[MoreGamesPlaces];
    public Sprite?[] mgSpriteSmall { get; } = new Sprite?[MoreGamesPlaces];
    public Sprite?[] mgSpriteBig { get; } = new Sprite?[MoreGamesPlaces];

    /// <summary>Whether the list of other games and all its images are loaded.</summary>
    public bool moreGamesAvailable { get; private set; }

    private IEnumerator LoadMoreGames()
    {
        yield return Wait.Seconds(2);
        if (moreGamesDataUrl.Length == 0) yield break;

        WebAnswer? answer = null;
        yield return Web.Get(moreGamesDataUrl, result => answer = result);
        if (answer is not { IsGood: true } || ReadMoreGames(answer.Text) is not { } games) yield break;

        moregamesData = games;
        for (var i = 0; i < games.Length && !moreGamesFailed; i++)
        {
            yield return LoadIcon(games[i].URLImageSmall, mgSpriteSmall, i);
            if (!moreGamesFailed) yield return LoadIcon(games[i].URLImageBig, mgSpriteBig, i);
        }

        moreGamesAvailable = !moreGamesFailed;
    }

    private IEnumerator LoadIcon(string address, Sprite?[] icons, int index)
    {
        WebAnswer? answer = null;
        yield return Web.Get(address, result => answer = result);
        var picture = answer is { IsGood: true } ? Texture.Decode(answer.Body) : null;
        moreGamesFailed = picture is null;
        if (picture is not null) icons[index] = new(picture);
    }

    /// <summary>Reads the list of other games, but not more than `MoreGamesPlaces` of them. Returns null if the text contains no such list.</summary>
    internal static RoundData[]? ReadMoreGames(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<GameData>(text)?.allRoundData?.Take(MoreGamesPlaces).ToArray();
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private sealed record GameData(RoundData[]? allRoundData);

    /// <summary>Another game to advertise: its name, the address of its page, and the addresses of its images.</summary>
    public sealed record RoundData(string Name, string URLPlaystore, string URLImageSmall, string URLImageBig);
}
