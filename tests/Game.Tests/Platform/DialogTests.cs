/*
 * Opens the game's own versions of phone dialogs and answers them by clicks and keys. Handlers add
 * what they receive to the answers list, whose order and content are then compared. A dialog is
 * created by a static Create method or by AndroidUtilitiesManager, needs a step before its buttons
 * can be clicked, and is removed after its answer. PMPopup works differently: it is laid out in
 * pixels and reports through its own events.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the dialogs of the phone version.</summary>
public class DialogTests : GameTest
{
    private readonly List<string> answers = [];

    /// <summary>
    /// The button's text also decides which dialog is created: "Ok" a message, "Yes" and "No" a
    /// question, and the others the request for a rating.
    /// </summary>
    [Theory]
    [InlineData("Yes", "YES")]
    [InlineData("No", "NO")]
    [InlineData("Rate app", "Opened https://example.com/ RATED")]
    [InlineData("Later", "REMIND")]
    [InlineData("No, thanks", "DECLINED")]
    [InlineData("Ok", "told")]
    public void ADialogAnswersOnceAndGoes(string button, string expected)
    {
        BaseAndroidPopup popup;
        if (button == "Ok")
        {
            var message = AndroidMessage.Create("Title", "Message");
            message.OnComplete += () => answers.Add("told");
            popup = message;
        }
        else
        {
            AndroidQuestion question = button is "Yes" or "No"
                ? AndroidDialog.Create("Title", "Message")
                : AndroidRateUsPopUp.Create("Title", "Message", "https://example.com");
            question.OnComplete += result => answers.Add($"{result}");
            popup = question;
        }

        Host.Step();
        Click(button);
        // Opened pages come from the log and stand before the answers. Only the rating button may
        // open one, and a second answer would lengthen the text.
        Assert.Equal(expected, string.Join(' ', Host.LogLines.Where(static line => line.StartsWith("Opened", StringComparison.Ordinal)).Concat(answers)));
        // The variable still holds the object, and the overloaded comparison is what reports a
        // removed one as null. Assert.Null would look at the bare reference and fail.
        Assert.True(popup == null);
        Assert.Null(World.FindObject("NativeDialog"));
    }

    [Fact]
    public void APromptAnswersWhatIsTyped()
    {
        var utilities = AndroidUtilitiesManager.Instance;
        utilities.PromptWithOneFieldFinishedEvent += answers.Add;
        utilities.PromptWithTwoFieldFinishedEvent += (first, second) => answers.Add($"{first}+{second}");
        utilities.PromptCancelledEvent += () => answers.Add("cancelled");
        utilities.ShowPrompt("Title", "Message", []);
        utilities.ShowPrompt("Title", "Message", ["a", "b", "c"]);
        // A prompt has one or two fields, so calls with none or three must not open anything.
        Assert.Null(World.Find<InputField>());

        utilities.ShowPrompt("Title", "Message", ["ab"]);
        Host.Step();
        Host.Click(World.Find<InputField>()!.SceneObject);
        Host.Step();
        // The field starts with the given "ab" and typing adds to its end, which gives "abc".
        Host.Type("c");
        Host.Step();
        Click("OK");
        utilities.ShowPrompt("Title", "Message", ["a", ""]);
        Host.Step();
        Click("OK");
        utilities.ShowPrompt("Title", "Message", ["a"]);
        Host.Step();
        // Escape reaches the prompt through a BackButtonHandler, so one has to exist before the
        // key is pressed.
        World.Add(new("Back")).Add<BackButtonHandler>();
        Host.PressKey(Key.Escape);
        Host.Step();
        Assert.Equal(["abc", "a+", "cancelled"], answers);
    }

    /// <summary>
    /// Only the exact text "true" switches the popup on. With "True" no popup opens and the
    /// finished event comes at once.
    /// </summary>
    [Theory]
    [InlineData("True", null)]
    [InlineData("true", "Update Now")]
    [InlineData("true", "Cancel")]
    public void ANewVersionIsPointedOutOnce(string isOn, string? button)
    {
        World.Add(new("Config")).Add<GameConfigController>(config => config.isUpdatePopupOn = isOn);
        var utilities = AndroidUtilitiesManager.Instance;
        utilities.UpdatePopupFinnishedEvent += () => answers.Add("finished");
        utilities.PopUpCancelledEvent += () => answers.Add("cancelled");
        utilities.ShowUpdatePopUp("1.2", "New songs");
        Host.Step();
        // An answer at this point means that no popup was waiting for a click.
        Assert.Equal(button is null, answers.Count == 1);
        if (button is not null) Click(button);
        utilities.ShowUpdatePopUp("1.2", "New songs");
        // The second call for the same version opens nothing, even after Cancel, and reports
        // finished immediately.
        Assert.Equal([button == "Cancel" ? "cancelled" : "finished", "finished"], answers);
    }

    [Fact]
    public void APopupOfPixelsHasItsPlaceInTheMiddle()
    {
        var (box, message, left, right) = PMPopup.PreparePopupRects(300, 150, 720, 1280);
        // The box is centred: (720 - 300) / 2 = 210 and (1280 - 150) / 2 = 565. The message begins
        // 3 to the right and 30 below. The left button ends at 213 + 145.5 = 358.5, and the right
        // one follows after a gap of 3 at 361.5.
        Assert.Equal((new Rect(210, 565, 300, 150), new Rect(213, 595, 297, 66), new Rect(213, 667, 145.5f, 45), 361.5f), (box, message, left, right.X));
        var popup = World.Add(new("Popup")).Add<PMPopup>();
        popup.DisableAllTouchesEvent += () => answers.Add("off");
        popup.EnableAllTouchesEvent += () => answers.Add("on");
        popup.ClickButtonEvent += answers.Add;
        popup.Initialize(null);
        popup.ShowPMPopup("Title", "First", ["a", "b"]);
        // The second popup takes the place of the first, so the click below must answer "c" and
        // not "a".
        popup.ShowPMPopup("Title", "Second", ["c", "d", "e"]);
        Host.Step();
        // Popup positions count from the top and presses from the bottom, so y is turned round.
        // The added and subtracted 1 moves the press just inside the button's corner.
        Host.Press(new(left.X + 1, 1280 - left.Y - 1));
        Host.Release();
        Host.Step();
        // Touches are switched off once per call of ShowPMPopup, but on again only once, and that
        // happens before the click is told.
        Assert.Equal((false, "off off on c"), (popup.isShown, string.Join(' ', answers)));
    }

    /// <summary>
    /// Finds a button by its object's name, which equals its text, and steps twice so that the
    /// answer and the removal of the dialog can take effect.
    /// </summary>
    private void Click(string button)
    {
        Host.Click(World.FindObject(button)!);
        Host.Step(2);
    }
}
