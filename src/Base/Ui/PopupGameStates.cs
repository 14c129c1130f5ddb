using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>Lists the states of the game that are not screens of their own.</summary>
public sealed class PopupGameStates : Singleton<PopupGameStates>
{
    /// <summary>States whose panels open without raising `StateChanged`.</summary>
    public List<GameState> popupStates { get; } = [];

    /// <summary>States that lie over a screen. No listener can prevent them, and going back skips them.</summary>
    public List<GameState> overlayStates { get; } = [];

    /// <summary>States that only open their panel and are not added to the history.</summary>
    public List<GameState> notifyOnlyStates { get; } = [];

    /// <summary>Adds the states to the lists. Until then, the lists are empty, and every state is treated as a screen of its own.</summary>
    public void Fill()
    {
        popupStates.AddRange(
        [
            FREELEVE, OPEN_SPLASH_ACTIVITY, LOGIN_IN, LOGIN_OUT, OVERWRITE, TRYPLAY_PANEL, LEVELUNLOCKED_PANEL, CHESTCOLLECT_SHOW_ANI, CHESTCOLLECT_PANEL,
            LUCKY_BOX_POPUP, CHESTCOLLECT_REWARD_PANEL, NEWLEVELPROMPT_PANEL, DOWNLOAD_PANEL, SOCIALBUTTON_PANEL, COINSANIM, CROWNANIM,
            CUBESANIM, HEARTANIM, RATEMEPOUP_PANEL, SHAREPREVIEW_PANEL, OPEN_PANEL, SKIN_CLOWN_PANEL, SKIN_GET_WINDOW, GameState.TaskGetReward,
        ]);
        overlayStates.AddRange(
        [
            TUTORIAL, LUCKY_BOX_GUIDE_ANIM, QUESTION_POP_UP, LUCKY_BOX_POPUP, ACHIEVEMENT_DESC, ACHIEVEMENT_REWARD,
            ACHIEVEMENT_ACTIVITY_REWARD, TOWER_TIPS,
        ]);
        notifyOnlyStates.AddRange([SCORE_ANI, GAMEFADEANI, CROWNANIM, COINSANIM, CUBESANIM, HEARTANIM, DOWNLOAD_PANEL]);
        popupStates.AddRange(overlayStates.Concat(notifyOnlyStates).Except(popupStates).ToArray());
    }
}
