/*
 * Moves the guide through its steps, either by direct calls to NewbieGuideController or by running
 * the host and clicking, and checks the current step and which guide components exist in the
 * world. ShowStepOn asks for the next step, ForceStep jumps to a given one, and PauseAtGuidePoint
 * holds the guide until the next ShowStepOn. The tests start the game first and then switch the
 * guide on where they need it running.
 */
using static Segno.Game.GuideEnum;

namespace Segno.Game.Tests;

/// <summary>Tests the guide of the first level, which is off unless the settings enable it.</summary>
public class GuideTests : SettingsTest
{
    private static NewbieGuideController Guide => NewbieGuideController.Instance;

    [Fact]
    public void ItGoesStepByStepAndWaitsAtItsPoints()
    {
        SegnoGame.Start();
        Guide.SetRunning(true);
        // Seven calls give only six different steps: once Guide_Shield_Click is reached, a further
        // call stays there until a guide point pauses the guide.
        var steps = Enumerable.Range(0, 7).Select(static _ =>
        {
            Guide.ShowStepOn(null, Guide_None);
            return Guide.currentStep;
        });
        Assert.Equal([Guide_Line_Show, Guide_Line_ClickEffect, Guide_StartBtn, Guide_PlayDes, Guide_Hand_Start, Guide_Shield_Click, Guide_Shield_Click], steps);

        // The values expected after this are pause kind 1 and 2 as the last guide point.
        Guide.PauseAtGuidePoint(2, false);
        Assert.Equal((Guide_Pause, 1, 2), (Guide.currentStep, Guide.GetPauseKind(), Guide.GetLastGuidePointCount()));
        // The call that ends a pause returns to the step from before it and sets the pause kind
        // back to 0.
        Guide.ShowStepOn(null, Guide_None);
        Assert.Equal((Guide_Shield_Click, 0), (Guide.currentStep, Guide.GetPauseKind()));

        // The tap after the last guide point ends the guide, even if there is no object to highlight.
        Guide.PauseAtGuidePoint(4, true);
        Guide.ShowStepOn(null, Guide_None);
        Assert.Equal((Guide_Finish, false), (Guide.currentStep, Guide.IsRunning()));
    }

    [Fact]
    public void AStepShowsItsTargetAndGoesOnByItself()
    {
        // The setting has to be there before the start. Without it, reading the configuration
        // leaves the guide off, as SwitchedOffItChangesNothing shows.
        Configure("CLOUD_NEWGUIDE_USE", "true");
        SegnoGame.Start();
        Host.RunFor(3);
        Guide.SetRunning(true);
        var target = Controller.Instance!.canvaScaler.SceneObject.AddNode("Target").RectTransform.Sized(200, 100).SceneObject;
        Guide.ShowStepOn(target, Guide_None);
        Host.RunFor(1);
        Assert.Equal((Guide_Line_Show, true, true, false), (Guide.currentStep, Shows<GuideMask>(), Shows<GuideTips>(), Shows<GuideEffect>()));
        // After 1 s the first step is still open. By 2.5 s in all, the guide has gone on with no
        // further call.
        Host.RunFor(1.5);
        Assert.Equal((Guide_Line_ClickEffect, true), (Guide.currentStep, Shows<GuideEffect>()));

        Guide.ForceStep(target, Guide_Hand_Start);
        Host.RunFor(0.5);
        // The hand replaces the mask and the effect, and the target must be back at its normal
        // scale of 1.
        Assert.Equal((false, false, true, 1), (Shows<GuideMask>(), Shows<GuideEffect>(), Shows<GuideHand>(), target.Transform.LocalScale.X));
        Guide.ShowStepOn(null, Guide_None);
        // One frame has to pass before the hand is gone from the world.
        Host.Step();
        Assert.False(Shows<GuideHand>());

        static bool Shows<T>() where T : Component => World.Find<T>() != null;
    }

    [Theory]
    [InlineData(Levle_Medal_Show, true)]
    [InlineData(Guide_CantClick, false)]
    public void ATapOnTheBoxOfAnAnswerIsTheAnswerExceptInARun(GuideEnum step, bool isAnswer)
    {
        SegnoGame.Start();
        Host.RunFor(3);
        GameController.Instance.ChangeState(GameState.SETTINGS);
        Host.RunFor(1);
        var page = GameController.Instance.GetPanel(GameState.SETTINGS)!;
        // The target is placed inside the settings page, so that the tips have an object on the
        // open panel to point to.
        Guide.ForceStep(page.AddNode("Target").RectTransform.Sized(200, 100).SceneObject, step);
        Host.RunFor(1);
        Host.Click(World.Find<GuideTips>()!.SceneObject.Child("Sheet")!);
        Host.Step(2);
        // A tap on the sheet closes the tips of Levle_Medal_Show. Those of Guide_CantClick stay
        // open and need the tap on their button below.
        Assert.Equal(isAnswer, World.Find<GuideTips>() == null);
        if (isAnswer) return;
        Host.Click(World.Find<GuideTips>()!.SceneObject.Find<Button>()!.SceneObject);
        Host.Step(2);
        Assert.Null(World.Find<GuideTips>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHandPointsToTheGiftOfFreeRevivesForTheWholeLevel(bool isSpecialGift)
    {
        Configure("CLOUD_NEWGUIDE_USE", "true");
        SegnoGame.Start();
        Host.RunFor(3);
        Guide.SetRunning(true);
        // The current level must be the one of the guide before the reward is granted, because the
        // test expects free play and free revives here instead of the infinite mode of hearts.
        LevelsController.INSTANCE.CurrentLevel = LevelsController.INSTANCE.Level(LevelInAppName.PlayerGudie);
        LuckyBoxLotteryManager.Instance.GrantAmountReward(LuckyBoxController.Reward.InfiniteHeart, 5, isSpecialGift, false);
        Assert.Equal((true, true, false), (Guide.IsFreePlayActive(), Guide.IsFreeReviveActive(), HeartsController.Instance.IsInfiniteMode));
        Host.RunFor(1.5);
        Assert.NotNull(World.Find<GuideHand>());
        // Taking the gift must remove the hand that pointed to it.
        World.Find<LuckyBoxAnimNew>()!.OnButtonClick();
        Host.Step(2);
        Assert.Null(World.Find<GuideHand>());

        // The free minutes from a bought box always count, even if it is the tenth box.
        PlayerDataStore.Instance.SetInt("LuckyBoxLotteryCount", 9);
        LuckyBoxLotteryManager.Instance.OpenBox(viaVideo: false);
        // The free minutes may be for hearts or for energy, so either mode will do.
        Assert.True(HeartsController.Instance.IsInfiniteMode || EnergyController.Instance!.InfinityMode);
    }

    [Fact]
    public void ATextIsReportedWhenItIsShownExplainedAndRead()
    {
        SegnoGame.Start();
        Host.RunFor(3);
        var reports = new List<string>();
        // The report is cut before its uptime, which differs from run to run and could not be
        // compared.
        AnalyticsReporter.Instance.Taker = (_, data) => reports.Add(data.Split("&uptime")[0]);
        Guide.ForceStep(Controller.Instance!.canvaScaler.SceneObject.AddNode("Target").RectTransform.Sized(200, 100).SceneObject, Guide_PlayDes);
        Host.RunFor(1.5);
        Host.Click(World.Find<GuideTips>()!.SceneObject.Find<Button>()!.SceneObject);
        Host.Step(2);
        // The order matters too: the list holds the reports as they arrived, and each names scene
        // 5.
        Assert.Equal(["action=1&scene=5", "action=7&scene=5", "action=3&scene=5"], reports);
    }

    [Fact]
    public void SwitchedOffItChangesNothing()
    {
        SegnoGame.Start();
        Guide.SetRunning(true);
        // Reading the configuration without the setting overrides the SetRunning(true) above, so
        // the step and the pause asked for next have no effect.
        Guide.ReadRemoteConfig();
        Guide.ShowStepOn(null, Guide_None);
        Guide.PauseAtGuidePoint(1, false);
        Assert.Equal((Guide_None, false, 0), (Guide.currentStep, Guide.IsRunning(), Guide.GetPauseKind()));
    }
}
