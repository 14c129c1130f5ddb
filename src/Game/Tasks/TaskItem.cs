namespace Segno.Game;

/// <summary>A step on the road of rewards. Shows its rewards and the player's progress towards it.</summary>
public sealed partial class TaskItem : Component
{
    // The position of the marker when the player has all points, as a share of the last step.
    private const float EndOfMarker = 5f / 6;

    private ScoreData scoreData = null!;

    public int GetScoreDataId() => scoreData.id;

    public void InitItem(ScoreData data)
    {
        scoreData = data;
        scoreText.Content = data.score.ToString(System.Globalization.CultureInfo.CurrentCulture);
        for (var i = 0; i < itemObj.Length; i++)
        {
            var (icon, text) = itemObj[i];
            icon.IsActive = text.SceneObject.IsActive = i < data.one.Count;
            if (i >= data.one.Count) continue;
            var (path, label) = ("", "");
            var (type, amount) = data.one[i].Due;
            GetIconPath((int)type, amount, ref path, ref label);
            text.Content = label;
            icon.Transform.LocalScale = new(SizeOf(type));
        }

        FreshProgress();
    }

    /// <summary>Shows the player's current points, and whether the rewards of this step can be taken.</summary>
    public void FreshProgress()
    {
        var tasks = TaskController.Instance;
        var (score, goal) = (tasks.LoadTaskScore(), scoreData.score);
        var previous = tasks.GetScoreData(scoreData.id - 1)?.score ?? 0;
        reached = Math.Clamp(Maths.SafeRatio(score - previous, goal - previous), 0, 1);
        ShowColours(score < previous);
        ShowLine();
        boxScoreText.Content = score.ToString(System.Globalization.CultureInfo.CurrentCulture);
        boxObj.IsActive = score > previous && score <= goal;
        // When the player has all points, the marker stands a little below the last reward.
        var place = score < TaskController.MaxScore ? reached : EndOfMarker;
        boxObj.RectTransform.AnchoredPosition = new(Side * (Math.Max(2 * Aside * place, MarkerRoom) - Aside), (place - 0.5f) * StepHeight);

        var isTaken = tasks.IsAddTaskHaveGetScoreReward(scoreData.id);
        GetButton.SceneObject.IsActive = GetButton.IsInteractable = score >= goal && !isTaken;
        okImage.IsActive = isTaken;
        Arrange();
    }

    /// <summary>Sets the path of the image and the text for a reward; leaves both unchanged for an unknown reward.</summary>
    public static void GetIconPath(int type, int amount, ref string path, ref string label)
    {
        switch ((TaskReward)type)
        {
            case TaskReward.Line when LineCustomizationController.Instance is { } skins
                && skins.GetLineParams((LineCustomizationNames)amount).OrNull() is { } skin:
                (path, label) = (skin.Head.OriginPrefabPath + "Thumb", skins.GetName(skin.Type, true));
                if (!World.HasTemplate(path)) path = Rewards.PictureOf(LuckyBoxController.Reward.LINE_SKIN);
                break;
            case TaskReward.LevelCoin or TaskReward.LevelInApp when LevelsController.INSTANCE.Level((LevelInAppName)amount).OrNull() is { } level:
                (path, label) = ("LuckyBoxPrefabs/Levels/" + level.Name, level.Title + (level.isRemix ? " Remix" : ""));
                break;
            case TaskReward.Coin or TaskReward.Heart or TaskReward.Cube or TaskReward.InfiniteHeart or TaskReward.InfiniteCube:
                path = Rewards.PictureOf(Rewards.KindOf((TaskReward)type));
                var isTime = (TaskReward)type is TaskReward.InfiniteHeart or TaskReward.InfiniteCube;
                label = $"{Translator.GetString(NameOf((TaskReward)type))} X{(isTime ? Translator.GetCounted("minute1", amount) : amount)}";
                break;
        }
    }

    /// <summary>Gives the rewards of this step, once, if the player has reached it.</summary>
    public void AddRewards() => TaskController.Instance.AddRewards(scoreData.id);

    /// <summary>Gives one reward, regardless of the steps that the player has reached. A level is only marked as given.</summary>
    public void AddRewardOne(int type, int amount) => TaskController.Instance.AddRewardOne((TaskReward)type, amount);

    public void OnButtonGetReward()
    {
        GameController.Instance.ChangeState(GameState.TaskGetReward, false);
        GameController.Instance.GetPanel<TaskGetReward>(GameState.TaskGetReward).OrNull()?.InitUI(scoreData.id);
    }

    public void HaveReward()
    {
        GetButton.SceneObject.IsActive = false;
        okImage.IsActive = true;
        Arrange();
    }

    private static string NameOf(TaskReward type) => type switch
    {
        TaskReward.Coin => "Gems",
        TaskReward.Heart => "Heart",
        TaskReward.Cube => "Cubes",
        TaskReward.InfiniteHeart => "Infinite Hearts",
        _ => "INFINITE CUBES",
    };

    /// <summary>Animates coins, hearts and cubes from their icons to the counters. `given` has the order of the icons.</summary>
    internal void LetFly(IReadOnlyList<(TaskReward Type, int Amount)> given)
    {
        foreach (var (i, (type, amount)) in given.Index())
            Rewards.Fly(Rewards.KindOf(type), amount, itemObj[Math.Min(i, itemObj.Length - 1)].Icon.Transform.Position);
    }
}
