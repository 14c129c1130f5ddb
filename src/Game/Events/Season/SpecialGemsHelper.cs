namespace Segno.Game;

/// <summary>Shows and hides the event gems on a level's course.</summary>
[ForLevels]
public sealed class SpecialGemsHelper : Component
{
    private const int GemsPerLevel = 5;

    // The minimum time in seconds between two turns with a gem between them, so that the player has time to see the gem.
    private const float MinWay = 0.5f;
    private const float Clearance = 3;

    private SpecialGemsItem[] gems = [];

    public static SpecialGemsHelper? Instance => SceneSingleton<SpecialGemsHelper>.Instance;

    /// <summary>Takes back the gems that were collected after the last checkpoint, and shows them on the course again.</summary>
    public void Refresh()
    {
        var lost = Array.FindAll(gems, static gem => gem.LiesAhead);
        var count = lost.Count(static gem => gem.IsCounted);
        DropsWaterGameController.Instance.Decrease(count);
        DropsWaterGameController.Instance.IncreaseTemp(-count);
        foreach (var gem in lost) gem.IsShown = true;
    }

    public void LevelRefresh(LevelBase level)
    {
        Log.Info("重置蛋糕");
        Refresh();
    }

    /// <summary>Prepares the gems for a new attempt. The player keeps the gems of the last attempt.</summary>
    public void OpenAllSpecialGems()
    {
        DropsWaterGameController.Instance.ClearIncreaseTemp();
        var isOpen = DropsWaterGameController.Instance.IsOpenSpecialActivity();
        foreach (var gem in gems)
        {
            gem.SceneObject.IsActive = isOpen;
            gem.IsShown = isOpen;
        }
    }

    /// <summary>
    /// Adds gems to the level's course while the event is open, unless the course has its own. Each gem lies halfway between two turns, away from
    /// diamonds and crowns.
    /// </summary>
    internal static void PlaceOn(LevelBase level)
    {
        if (level.Way.OrNull() is not { } way
            || way.SceneObject.Find<SpecialGemsHelper>() != null
            || !DropsWaterGameController.Instance.IsOpenSpecialActivity())
            return;
        var taken = World.FindAll<Diamont>()
            .Select(static gem => gem.Transform.Position).Concat(World.FindAll<Star>().Select(static crown => crown.Transform.Position)).ToArray();
        var turns = way.TriggerMoments;
        var places = new List<Vector3>();
        for (var i = 1; i < turns.Count; i++)
        {
            var (from, to) = (turns[i - 1], turns[i]);
            var middle = (from.position + to.position) / 2;
            if (to.time - from.time >= MinWay
                && MathF.Abs(to.position.Y - from.position.Y) < 0.1f
                && Array.TrueForAll(taken, other => Vector3.Distance(other, middle) > Clearance))
                places.Add(middle);
        }

        if (places.Count == 0) return;
        var root = new SceneObject("SpecialGems", way.SceneObject);
        for (var i = 0; i < GemsPerLevel; i++)
            World.Build("Course/SpecialGem")!.SetParent(root, keepWorldPose: false);
        for (var i = 0; i < GemsPerLevel; i++)
            root.Children[i].Transform.Position = places[(2 * i + 1) * places.Count / (2 * GemsPerLevel)];
        root.Add<SpecialGemsHelper>();
    }

    protected override void Awake()
    {
        SceneSingleton<SpecialGemsHelper>.Register(this);
        gems = [.. SceneObject.FindAll<SpecialGemsItem>(includeInactive: true)];
        OpenAllSpecialGems();
    }
}
