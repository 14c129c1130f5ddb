namespace Segno.Game;

/// <summary>Lets the crowns of the last runs fly into the chest in the menu.</summary>
public sealed class ChestCollectAni : UiAnimation
{
    private const float StartDelay = 0.2f;
    private const float Seconds = 2;

    private int count;

    /// <summary>The position from which the crowns fly.</summary>
    [Authored] private Transform CrownInitPos = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        count = ChestCollectController.Instance.GetCollectedItemNum();
        After(StartDelay, StartAni);
        EventsSender.CrownCollectReport(eAction.action_show, eCrownCollectScene.scene_crownAni);
    }

    // Removes this state from the history, so that going back from another screen does not lead to a finished animation.
    protected override void OnDestroyed()
    {
        GameController.Instance.CloseState(GameState.CHESTCOLLECT_SHOW_ANI, false);
        base.OnDestroyed();
    }

    private void StartAni()
    {
        RewardAnimController.Instance.ShowCrownsAnim(CrownInitPos.Position, count);
        ChestCollectController.Instance.CommitCollectedItems();
        After(Seconds, AniEnd);
    }

    private void AniEnd()
    {
        EdgeColumn.Refresh();
        PopupWindowController.PopOpenPopup();
        GameController.Instance.CloseState(GameState.CHESTCOLLECT_SHOW_ANI, true);
    }

    // Creates the panel without a dark background, so that the menu stays visible.
    [Template("Panel/ChestCollectShowAni")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("ChestCollectShowAni");
        root.RectTransform.Stretch();
        var start = root.AddNode("CrownInitPos");
        root.Add<ChestCollectAni>(panel =>
        {
            panel.ShowGameStates.Add(GameState.CHESTCOLLECT_SHOW_ANI);
            panel.UseGameStateToShowHide = true;
            panel.CrownInitPos = start.Transform;
        });
        return root;
    }
}
