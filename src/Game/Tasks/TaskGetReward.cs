/*
 * InitUI chooses the step to show, and the rewards are given only when the player presses Collect.
 * Closing the window instead leaves the step untaken, so GetWaitingStep can still return it.
 */
namespace Segno.Game;

/// <summary>The window in which the player collects the rewards of a step on the road of rewards.</summary>
public sealed class TaskGetReward : Component
{
    private TaskItem item = null!;
    private ScoreData? scoreData;

    [Template("Prefab/Task/TaskGetReward")]
    private static SceneObject Make()
    {
        var window = UiKit.MakePanel<TaskGetReward>("TaskGetReward", GameState.TaskGetReward);
        var card = new Card(window, "Your reward");
        window.item = TaskItem.Make(card.AddAward(TaskItem.Height + 80));
        // Stays hidden until InitUI has found a step to fill it with.
        window.item.SceneObject.IsActive = false;
        card.AddMain("Collect", window.OnButtonGetReward);
        card.AddClose(window.OnButtonClose);
        return window.SceneObject;
    }

    public void InitUI(int id)
    {
        scoreData = TaskController.Instance.GetScoreData(id);
        // With an unknown id the item is left as it was, and Collect does nothing.
        if (scoreData is null) return;
        item.SceneObject.IsActive = true;
        item.InitItem(scoreData);
        item.changeUIReward();
    }

    public void OnButtonGetReward()
    {
        // AddRewards returns an empty list if the step is not reached or was already taken, so a
        // second press gives nothing.
        if (scoreData is not { id: var id } || TaskController.Instance.AddRewards(id) is not { Count: > 0 } given) return;
        item.LetFly(given);
        OnButtonClose();
        GameController.Instance.GetPanel<ScorePanel>(GameState.SCORE_PANEL).OrNull()?.HaveRewardOne(id);
        RedAniScoreMode.Instance?.CheckRedPoint();
    }

    public void OnButtonClose() => GameController.Instance.CloseState(GameState.TaskGetReward, true);
}
