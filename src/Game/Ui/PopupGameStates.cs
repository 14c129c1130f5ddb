using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>The states that are no screens of their own.</summary>
public sealed class PopupGameStates : Singleton<PopupGameStates>
{
    /// <summary>Opening one leaves the screen underneath as it is: nobody is told.</summary>
    public List<GameState> popupStates { get; } = [];

    /// <summary>They lie over a screen: nobody can prevent them, the next change leaves them open, and the way back skips them.</summary>
    public List<GameState> overlayStates { get; } = [];

    /// <summary>They only open their panel and leave no trace in the history.</summary>
    public List<GameState> notifyOnlyStates { get; } = [];

    /// <summary>Until this has run, every state is a screen.</summary>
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
