namespace Segno.Game;

/// <summary>The crowns of the last runs fly into the chest of the menu, before the player's eyes.</summary>
public sealed class ChestCollectAni : UiAnimation
{
    private const float StartDelay = 0.2f;
    private const float Seconds = 2;

    private int count;

    /// <summary>Where the crowns come from.</summary>
    [Authored] private Transform CrownInitPos = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        count = ChestCollectController.Instance.GetCollectedItemNum();
        After(StartDelay, StartAni);
        EventsSender.CrownCollectReport(eAction.action_show, eCrownCollectScene.scene_crownAni);
    }

    // A player who opens another screen meanwhile comes back to the menu, not to an animation that is over.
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

    // Without a shade: the menu stays to be seen.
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
