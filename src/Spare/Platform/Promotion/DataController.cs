/*
 * Rotates through a list of games, taking it from the running program or from the web. If the
 * program has the games, Awake stores them and the OnEnable that follows starts the rotation.
 * Otherwise GetData downloads the list and then the images one by one, and starts the rotation
 * itself, because OnEnable has already passed. Both ways go through Show, which fills allRoundData
 * and mySprite; gameIndex selects from both, so their order must match.
 */
using static Segno.Game.Controller;

namespace Segno.Game;

/// <summary>Shows other games one after another. A click opens the page of the visible game.</summary>
public sealed class DataController : Component
{
    private const float SecondsForEach = 10;

    private RoundData[] allRoundData = [];
    private Sprite?[] mySprite = [];
    private int gameIndex;
    private bool finishedLoadingData;

    [Authored] public RotaryUIItem? rotaryUIItem;

    /// <summary>Address of the list of games. Used if the program has not loaded the games and their images already.</summary>
    [Authored] public string JsonURL = "";
    [Authored] public Image? gameSprite;
    [Authored] public SceneObject? mainObj;

    /// <summary>Whether to show the large images.</summary>
    [Authored] public bool isBig;

    /// <summary>Whether this object is on the result screen.</summary>
    [Authored] public bool isEndPanel;

    [SceneCallable]
    public void ClickedAd()
    {
        // The list is empty until Show has run, so an early click does nothing.
        if (allRoundData.Length > 0) App.OpenAddress(allRoundData[gameIndex].URLPlaystore);
    }

    /// <summary>
    /// Only stores the data. The rotation needs ChangeIcon, which OnEnable starts.
    /// </summary>
    public void LoadControllerData()
    {
        if (Controller.Instance is { } program) Show(program.moregamesData, isBig ? program.mgSpriteBig : program.mgSpriteSmall);
    }

    protected override void Awake()
    {
        if (Controller.Instance is { moreGamesAvailable: true }) LoadControllerData();
        else Run(GetData());
    }

    // Starts the rotation of games, which ends whenever the object becomes inactive.
    protected override void OnEnable()
    {
        if (finishedLoadingData) Run(ChangeIcon());
    }

    private IEnumerator GetData()
    {
        WebAnswer? answer = null;
        // An empty address leaves the answer null, which the next check treats as a failed
        // download.
        if (JsonURL.Length > 0) yield return Web.Get(JsonURL, result => answer = result);
        if (answer is not { IsGood: true }) GiveUp("Error while loading data");
        else if (ReadMoreGames(answer.Text) is not { Length: > 0 } games) GiveUp("allRoundData images url is null");
        else
        {
            var icons = new Sprite?[games.Length];
            for (var i = 0; i < games.Length; i++)
            {
                yield return Web.Get(isBig ? games[i].URLImageBig : games[i].URLImageSmall, result => answer = result);
                // One failed image ends the whole attempt: Show is not reached, so
                // finishedLoadingData stays false and OnEnable starts no rotation.
                if (!answer.IsGood)
                {
                    if (mainObj != null) mainObj.IsActive = false;
                    yield break;
                }

                icons[i] = SpriteFromTexture2D(Texture.Decode(answer.Body));
            }

            Show(games, icons);
            Run(ChangeIcon());
        }
    }

    private static Sprite? SpriteFromTexture2D(Texture? texture) => texture is null ? null : new(texture);

    private void Show(RoundData[] games, Sprite?[] icons)
    {
        allRoundData = games;
        mySprite = icons;
        // Stays false for an empty list, which keeps OnEnable from starting ChangeIcon, where the
        // modulo would divide by zero.
        finishedLoadingData = games.Length > 0;
        if (mainObj != null) mainObj.IsActive = finishedLoadingData;
    }

    private void GiveUp(string reason)
    {
        Log.Info(reason);
        if (isEndPanel && rotaryUIItem != null) rotaryUIItem.ShowLate();
        SceneObject.IsActive = false;
    }

    private IEnumerator ChangeIcon()
    {
        while (true)
        {
            if (gameSprite != null) gameSprite.Sprite = mySprite[gameIndex];
            yield return Wait.Seconds(SecondsForEach);
            // Wraps around: with 3 games the index runs 0, 1, 2, 0. It is kept while the object is
            // inactive, so the rotation resumes at the same game.
            gameIndex = (gameIndex + 1) % allRoundData.Length;
        }
    }
}
