/*
 * Checks two prompts: the tutorial's hint, which animates while the game's clock stands still, and
 * the question, which passes on one answer for each time it is shown.
 */
namespace Segno.Game.Tests;

public class TutorialHintTests : GameTest
{
    [Fact]
    public void ThePromptPulsesWhileTheGameStandsStill()
    {
        World.Add(MainScene.BuildWorld());
        var prompt = TutorialPrompt.INSTANCE!;
        prompt.Show();
        Host.Step(2);
        // The game's time is stopped from here on, so the fading checked below cannot be driven by
        // it.
        Assert.Equal(0, Clock.FrameTime);
        Host.RunFor(1);
        Assert.True(prompt.Hand.Color.A > 0.9f);
        Host.RunFor(1);
        Assert.True(prompt.TapText.Color.A < 0.1f);
        prompt.Hide();
        Assert.Equal((1, false), (Clock.TimeScale, prompt.SceneObject.IsActive));
    }

    [Fact]
    public void AQuestionIsAnsweredOnce()
    {
        World.Add(World.Build("Panel/QuestionPrompt")!);
        var prompt = QuestionPrompt.INSTANCE!;
        var answers = 0;
        prompt.Show("Again?", () => answers++, null);
        Host.Step();
        prompt.Yes.Click();
        // The first click has closed the prompt, so the second must not count.
        prompt.Yes.Click();
        Assert.Equal((1, false), (answers, prompt.SceneObject.IsActive));
        prompt.Show("Again?", () => answers++, null);
        prompt.No.Click();
        Assert.Equal((1, false), (answers, prompt.SceneObject.IsActive));

        // The answer itself asks another question. The prompt must therefore close before it calls
        // the answer, or it would hide the new question.
        prompt.Show("Again?", () => prompt.Show("Sure?", null, null), null);
        prompt.Yes.Click();
        Assert.Equal(("Sure?", true), (prompt.QuestionText.Content, prompt.SceneObject.IsActive));
    }
}
