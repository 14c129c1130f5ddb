/*
 * Plays the account service by hand: OpenService replaces its fetch and save functions, and the
 * tests push answers into the Nativeutil hub whenever they like. A fetch is merely counted and a
 * save is recorded in a list, so nothing is answered until a test does it. Most story tests begin
 * with OpenMenuWithProgress and LogIn, then use AnswerFetch to deliver the account's copy. Check
 * compares coins, level percent and a goal reward with either the local progress (550, 100, 1) or
 * the account's copy (90, 40, 0).
 */
using System.Text.Json.Nodes;
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests logging in and out. The tests take the place of the account service and send its answers through the hub.</summary>
public class AccountTests : StoryTest
{
    /// <summary>
    /// Coins and percent differ from the local progress and the goal reward is missing, so a
    /// mixture of the two copies would show up in Check.
    /// </summary>
    private const string AccountCopy = """{ "currentCoins": 90, "levelUnlockDataName_Beginning": 1, "Beginningpercent": 40, "version": "7" }""";

    private readonly List<JsonNode> sent = [];
    private int fetches;

    private static Nativeutil Hub => Nativeutil.Instance;
    private static PlayerDataStore Store => PlayerDataStore.Instance;
    private static int Coins => CoinsController.Instance.Coins;

    [Theory]
    [InlineData("From my account", 90, 40, 0)]
    [InlineData("From this computer", 550, 100, 1)]
    public void OfTwoCopiesTheChosenOneIsTakenWhole(string choice, int coins, int percent, int goal)
    {
        OpenMenuWithProgress();
        LogIn();
        AnswerFetch(AccountCopy);
        Await(OVERWRITE);
        // While the question is open the local progress still holds.
        Check(550, 100, 1);
        foreach (var shown in new[] { "90", "550" }) Assert.Contains(Game.GetPanel(OVERWRITE)!.FindAll<Text>(), text => text.Content == shown);
        Click(choice);
        Click("OK");
        Await(MENU);
        Check(coins, percent, goal);
        Host.Step(5);
        // The choice also has to reach the account, so the last copy sent must carry the chosen
        // coins.
        Assert.Equal(coins, sent[^1]["currentCoins"]!.GetValue<int>());

        Restart();
        OpenMenu();
        Check(coins, percent, goal);
    }

    [Fact]
    public void AnUnansweredQuestionLosesNothingAndComesBack()
    {
        OpenMenuWithProgress();
        LogIn();
        AnswerFetch(AccountCopy);
        Await(OVERWRITE);
        // Enter closes the question without a choice, and during the next second it must not open
        // again by itself.
        Host.PressKey(Key.Enter);
        Await(MENU);
        Host.RunFor(1);
        Assert.Equal(MENU, State);

        RestartAfterPowerCut();
        OpenMenu();
        Check(550, 100, 1);
        // After the restart the service is connected again, and the same answer has to raise the
        // question again because nothing was decided.
        OpenService();
        Hub.forceLoginEvent();
        AnswerFetch(AccountCopy);
        Await(OVERWRITE);
    }

    [Fact]
    public void AnAnswerThatComesInARunWaitsForTheMenu()
    {
        OpenMenuWithProgress();
        LogIn();
        Tap();
        StartRun();
        AnswerFetch(AccountCopy);
        Host.RunFor(0.5);
        // The answer has arrived, but during the run neither the screen nor the coins may change.
        // The question appears once the level is stopped and the menu is back.
        Assert.Equal((GAMEPLAY, 550), (State, Coins));
        Level.StopLevel();
        Game.ChangeState(MENU);
        Await(OVERWRITE);
    }

    [Fact]
    public void AnswersAfterTheLogOutAreIgnored()
    {
        OpenMenuWithProgress();
        LogIn();
        // The log out comes between the request and its answer, so the late copy must neither
        // replace the progress nor open the question.
        QVXSDKBindings.QVXSMSLoginOut(false);
        AnswerFetch(AccountCopy);
        Host.RunFor(1);
        Check(550, 100, 1);
        Assert.Equal(MENU, State);
    }

    /// <summary>
    /// The login makes the first fetch, and each of the first three failed answers causes another,
    /// so the fourth failure ends in a message with four fetches in total. In the last row the
    /// inner text of the copy is cut off, and there the message comes after a single fetch.
    /// </summary>
    [Theory]
    [InlineData("", 4)]
    [InlineData("no answer", 4)]
    [InlineData("""{ "code": -5 }""", 4)]
    [InlineData("""{ "code": "\uD83C" }""", 4)]
    [InlineData("""{ "code": 0, "data": "broken" }""", 4)]
    [InlineData("""{ "code": 0, "data": { "data": "{ \"currentCoins\": 9" } }""", 1)]
    public void AFetchThatFailsLosesNothingAndAnotherLogInTriesAgain(string answer, int tries)
    {
        OpenMenuWithProgress();
        LogIn();
        for (var i = 0; i < tries; i++) Hub.OnGetUserData(answer);
        Await(QUESTION_POP_UP);
        Click("OK");
        Check(550, 100, 1);
        Assert.Equal(tries, fetches);
        Hub.forceLoginEvent();
        // Giving up is not final: the next login event must cause exactly one more fetch.
        Assert.Equal(tries + 1, fetches);
    }

    /// <summary>
    /// With UserId "5" the stored name "user-5" is the same account, and "user-6" is another one
    /// whose progress gives way to the account's copy. For the same account, or none, the higher
    /// version wins: 9 against the own 7 gives 90 coins, 7 against the own 9 keeps 30. A version
    /// that is not a number loses, and a copy with a lastSave date in place of a version is taken.
    /// </summary>
    [Theory]
    // A player without progress takes the account's copy, regardless of its version.
    [InlineData("", "", "3", 9, 90)]
    [InlineData("", "progress", "9", 7, 90)]
    [InlineData("", "progress", "7", 9, 30)]
    [InlineData("user-5", "progress", "9", 7, 90)]
    [InlineData("user-5", "progress", "7", 9, 30)]
    [InlineData("user-6", "progress", "7", 9, 90)]
    [InlineData("user-5", "progress", "none", 9, 30)]
    [InlineData("user-5", "progress", "later", 9, 90)]
    public void WithoutAQuestionTheNewerCopyHolds(string account, string past, string version, int ownVersion, int coins)
    {
        Preferences.SetString("accName", account);
        CloudSave.SetInt("coins", 30);
        // Rounds played are what makes the local data count as progress; the 30 coins alone do
        // not.
        if (past.Length > 0) CloudSave.SetInt("LevelBaseRoundsPlayed", 4);
        Hub.version = (ulong)ownVersion;
        OpenService();
        Hub.forceLoginEvent();
        AnswerFetch(version == "later" ? """{ "coins": 90, "lastSave": "01/05/2027 12:00:00" }""" : $$"""{ "coins": 90, "version": "{{version}}" }""");
        // A copy that was taken must also be in Preferences. Where the local data stays, the
        // second value is compared with itself and says nothing, since the 30 coins were written
        // to CloudSave only.
        Assert.Equal((coins, coins), (CloudSave.GetInt("coins"), coins == 90 ? Preferences.GetInt("coins") : coins));
    }

    [Fact]
    public void WhileACopyTravelsOneMoreWaits()
    {
        OpenService();
        CloudSave.SetInt("coins", 0);
        Hub.forceLoginEvent();
        // The account has no copy yet, and this empty answer alone sends nothing.
        AnswerFetch("");
        for (var coins = 1; coins <= 3; coins++)
        {
            CloudSave.SetInt("coins", coins);
            CloudSave.Synchronize();
        }

        // Coins 1 leave at once, and 2 and 3 have to wait because no answer to the first save has
        // come.
        Assert.Equal([1], SentCoins());
        Hub.OnSaveUserData("""{ "code": "-2" }""");
        // The answer lets the waiting copy go, and that is the newest state: 2 is skipped and 3 is
        // sent.
        Assert.Equal([1, 3], SentCoins());
        Hub.OnSaveUserData("""{ "code": 0 }""");
        // With nothing waiting, a further answer must not send anything.
        Assert.Equal([1, 3], SentCoins());

        // Another device has stored a newer version for this account.
        Hub.OnSaveUserData("""{ "code": "-11" }""");
        AnswerFetch("""{ "coins": 8, "version": "50" }""");
        CloudSave.Synchronize();
        // The coins of the stored copy replace the local ones, and the next save continues from
        // its version: 50 becomes 51.
        Assert.Equal((8, "51"), (CloudSave.GetInt("coins"), sent[^1]["version"]!.GetValue<string>()));
    }

    [Fact]
    public void TheLogInAsksForTheNumberAndThenForTheCode()
    {
        OpenMenuWithProgress();
        Game.ChangeState(LOGIN_IN);
        var panel = Game.GetPanel<LoginPanel>(LOGIN_IN)!;
        Host.RunFor(1);
        Host.Click(panel.PhoneInputField.SceneObject);
        Host.Step();
        Host.Type("0123456");
        Host.Step();
        // The click also ends the input of the number. Both the click and the end of the input request the code.
        Host.Click(panel.sendCodeButton.SceneObject);
        Host.Step(2);
        Assert.Equal("0123456", Preferences.GetString("teleSave"));
        // The button stays off until the service has answered, and after that until the countdown
        // has ended.
        Assert.False(panel.sendCodeButton.IsInteractable);
        Hub.OnGetVerifyCode("""{ "code": "0" }""");
        Host.Step(2);
        Assert.Equal("Renvoyer (60)", panel.sendCodeText.Content);
        // The countdown starts at 60 seconds, so 61 are enough for the label to lose its number
        // and the button to work again.
        Host.RunFor(61);
        Assert.Equal(("Renvoyer", true), (panel.sendCodeText.Content, panel.sendCodeButton.IsInteractable));

        Host.Click(panel.CodeInputField.SceneObject);
        Host.Step();
        Host.Type("77");
        Host.PressKey(Key.Enter);
        Host.Step(2);
        // Enter in the code field starts the login. Until the answer comes the button is off and
        // isLogininitiative is set.
        Assert.Equal((false, true), (panel.loginButton.IsInteractable, QVXSave.Instance.isLogininitiative));
        Hub.OnLoginWithVerifyCode("""{ "code": -7 }""");
        // A refused login gives the button back and clears the flag, but keeps the typed code so
        // that the player can correct it.
        Assert.Equal((true, false, "77"), (panel.loginButton.IsInteractable, QVXSave.Instance.isLogininitiative, panel.CodeInputField.Content));
        Hub.OnLoginWithVerifyCode("""{ "code": 0 }""");
        Await(MENU);
    }

    [Fact]
    public void WhoLogsOutLeavesAnEmptyMachine()
    {
        OpenMenuWithProgress();
        LogIn();
        AnswerFetch("");
        Click("OK");
        Game.ChangeState(LOGIN_OUT);
        Click("Log out");
        Await(MENU);
        // Logging out removes the reward key itself as well as the coins, and the restart below
        // shows that no stored copy brings them back.
        Assert.Equal((false, 0), (Preferences.Has("Spring_REWARD_5"), Coins));
        Restart();
        OpenMenu();
        Assert.Equal(0, Coins);
    }

    // Starts the game with progress from before the second copy of the data was introduced.
    private void OpenMenuWithProgress()
    {
        // File.Copy without the overwrite argument throws if the target exists, so this must run
        // before the game has stored preferences in the data folder. The restart that follows
        // makes the game read the copied file.
        File.Copy(ReturningPlayerTests.Stored, Path.Combine(App.DataFolder, "preferences.json"));
        RestartAfterPowerCut();
        OpenMenu();
    }

    private void OpenMenu()
    {
        Start();
        Await(MENU);
        Host.RunFor(3);
    }

    /// <summary>
    /// Connects the replaced service. Save returns true for an accepted request, but the result of
    /// the save comes only when a test calls OnSaveUserData.
    /// </summary>
    private void OpenService()
    {
        QVXSDKBindings.Service.UserId = "5";
        QVXSDKBindings.Service.Fetch = () => fetches++;
        QVXSDKBindings.Service.Save = text =>
        {
            sent.Add(JsonNode.Parse(text)!);
            return true;
        };
    }

    private void LogIn()
    {
        OpenService();
        QVXSave.Instance.isLogininitiative = true;
        Hub.OnLoginWithVerifyCode("""{ "code": 0 }""");
        // The counter is never set back, so this helper works once per test. Later logins in the
        // same test go through forceLoginEvent.
        Assert.Equal(1, fetches);
    }

    /// <summary>
    /// Wraps the copy in the two nested data objects of a successful answer. An empty text becomes
    /// null, which stands for an account without a copy.
    /// </summary>
    private static void AnswerFetch(string copy) => Hub.OnGetUserData($$"""{ "code": 0, "data": { "data": {{(copy.Length == 0 ? "null" : copy)}} } }""");

    private static void Check(int coins, int percent, int goal) =>
        Assert.Equal((coins, percent, goal), (Coins, LevelsController.INSTANCE.Level(LevelInAppName.Beginning)!.Percent, Store.GetInt("Spring_REWARD_5", 0)));

    private int[] SentCoins() => [.. sent.Select(static copy => copy["coins"]!.GetValue<int>())];
}
