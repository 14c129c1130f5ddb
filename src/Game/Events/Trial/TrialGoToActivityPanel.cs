/*
 * Shows the song of the trial on a card and leads either to the event or to the game over screen.
 * Make builds the card from the current level, and Report sends one event when the page starts and
 * another when the player accepts the offer. Closing the card sends none.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>Offers the event in which a song can be won, after a trial of this song that the player does not continue.</summary>
public sealed class TrialGoToActivityPanel : UiAnimation
{
    private static ActivityController Activities => ActivityController.Instance;
    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    public void OnClickBack() => GameController.Instance.ChangeState(GameState.GAME_OVER);

    public void OnClickGoToActivity()
    {
        Report(true);
        Activities.BackToMenu();
        Activities.setForceBounceDialog(BoundleDialogType.FORCE_BOUNDLE_DIALOG, GameState.NEW_DESPACITO);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Report(false);
    }

    /// <summary>
    /// Sends nothing unless this event is active and the current level is its song; a missing level
    /// counts as a different one. Only stages 1 and 2 have a name: a press in stage 1 sends
    /// "DespactioFirstTrySomeInActivityClick".
    /// </summary>
    private static void Report(bool isClick)
    {
        if (Activities.getActivityType() != SpecialEventType.NEWDESPACTIO_ACTIVITY || Level.OrNull()?.LevelInAppName != Activities.needUnLockNeme) return;
        var scene = Activities.GetDespcitoStage() switch { 1 => "DespactioFirstTrySomeInActivity", 2 => "DespactioSecondTrySomeInActivity", _ => "" };
        if (scene.Length > 0)
            EventsSender.EventActivityAllReport(isClick ? Actions.ButtonClicked : Actions.UIShow, scene + (isClick ? "Click" : "Show"), "0", 0);
    }

    [Template("Panel/TrialGoToActivityPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TrialGoToActivityPanel>("TrialGoToActivityPanel", GameState.TRIAL_GOTOACTIVITY);
        var card = new Card(panel, "Want more of it?");
        // Falls back to the focused level, so that the stage has a model without a current level.
        card.AddLevelStage().ShowModel(Level.OrNull() ?? LevelsButtonsController.FocusedLevel, "LuckyBoxPrefabs/Levels");
        card.AddText(Level.OrNull()?.LevelInAppName == LevelInAppName.Despacito ? "Trial Text Despacito" : "Trial Text");
        card.AddMain("Collect pieces", panel.OnClickGoToActivity);
        card.AddClose(panel.OnClickBack);
        return panel.SceneObject;
    }
}
