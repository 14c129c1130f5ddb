/*
 * Starts the whole game for each test and waits in the tutorial, so that a question has a screen
 * to return to. Questions are opened through the message box and answered on the popup panel,
 * which is looked up anew at each use, because it goes away when a question closes.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests questions that open over other screens.</summary>
public class QuestionTests : GameTest
{
    public QuestionTests()
    {
        SegnoGame.Start();
        Await(TUTORIAL, 20);
        // Waits until the splash screen has disappeared.
        Host.RunFor(2);
    }

    private static QuestionPopUp PopUp => Game.GetPanel(QUESTION_POP_UP)!.Get<QuestionPopUp>()!;

    [Fact]
    public void AnAnswerMayAskTheNextQuestion()
    {
        MessageBox.Instance.Show("One?", () => MessageBox.Instance.Show("Two?", null), static () => { }, isShowNo: false);
        Host.RunFor(1);
        Assert.False(PopUp.buttonNo.IsActive);
        Host.Click(PopUp.buttonYes);
        Host.Step(2);
        // The second question opens from within the answer to the first, so closing the first must
        // not close it too.
        Assert.Equal("Two?", PopUp.questionText.Content);
        Host.Click(PopUp.buttonYes);
        Host.Step(2);
        Assert.Equal((TUTORIAL, false), (State, Game.HasPanel(QUESTION_POP_UP)));
    }

    [Fact]
    public void AnAnswerThatFailsStillClosesTheQuestion()
    {
        MessageBox.Instance.Show("?", null, static () => throw new InvalidOperationException());
        // The exception from the answer reaches the caller, but the popup must have given way to
        // the tutorial all the same.
        Assert.Throws<InvalidOperationException>(PopUp.CloseUI);
        Assert.Equal(TUTORIAL, State);
    }
}
