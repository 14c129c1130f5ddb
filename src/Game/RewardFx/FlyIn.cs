namespace Segno.Game;

/// <summary>Shows a reward as items that fly to a target, such as its counter. This is only an animation: the balance does not change.</summary>
public abstract class FlyIn : Component
{
    // Seconds from the end of a pause until the items fly on. The player needs a moment to look at the game again.
    private const float ResumeDelay = 0.25f;

    private FlyingItem[] items = [];
    private DelayedCall? resume;
    private bool isPaused;

    /// <summary>Default target of the flight. If it is null, the first matching target of the scene is used.</summary>
    [Authored] public FlyInTarget? target;

    /// <summary>Maximum number of items that fly at the same time.</summary>
    [Authored] public int objectPoolCount = 50;

    /// <summary>Number of flying items for a small reward. <see cref="maxAnimCount"/> is the number for a large one.</summary>
    [Authored] public int minAnimCount = 1;
    [Authored] public int maxAnimCount = 25;

    /// <summary>Speed of the items in world units a second.</summary>
    [Authored] public SpeedParam translateSpeedParam = new();

    /// <summary>How quickly an item turns towards its target, as a rate per second.</summary>
    [Authored] public SpeedParam directionSpeedParam = new();

    /// <summary>Rotation speed of the items in degrees a second.</summary>
    [Authored] public SpeedParam rotationSpeedParam = new();

    /// <summary>How quickly an item grows during its flight, as a rate per second. Only crowns grow.</summary>
    [Authored] public SpeedParam scaleSpeedParam = new() { startSpeed = 0, endSpeed = 0 };
    [Authored] public float scaleRandomFrom = 0.2f;
    [Authored] public float scaleRandomTo = 0.5f;
    [Authored] public float minDistanceToDone = 0.01f;

    /// <summary>The first flying item. All other items are copies of it.</summary>
    [Authored] public SceneObject Item = null!;

    private protected abstract GameState State { get; }

    private static RewardAnimController Order => RewardAnimController.Instance;

    private bool IsAnyFlying => Array.Exists(items, static item => item.IsFlying);

    /// <summary>Starts a flight with the amount and the start position of <see cref="RewardAnimController"/>. Earlier flights continue.</summary>
    public void ShowAnim() => Launch(null);

    private protected void Launch(Vector3? to)
    {
        Init();
        if (to is null && target == null)
        {
            if (!IsAnyFlying) End();
            return;
        }

        var count = Math.Max(CountFor(Order.amount), 1);
        foreach (var item in items.Where(static item => !item.IsFlying).Take(count)) item.Launch(this, Order.startPosition, to ?? target!.Trans.Position);
        IsEnabled = true;
        PlayStart();
    }

    private protected abstract FlyInTarget? FindTarget(SceneObject root);

    private protected abstract int CountFor(int amount);

    private protected abstract void PlayStart();

    private protected abstract void PlayArrival();

    private protected virtual void End() => GameController.Instance.CloseState(State, true);

    /// <summary>
    /// Returns the number of flying items for an amount. The number grows from <see cref="minAnimCount"/> at `low` to <see cref="maxAnimCount"/> at `high`.
    /// </summary>
    private protected int CountBetween(int amount, int low, int high)
    {
        var share = high == low ? amount < low ? 0 : 1 : Math.Clamp((float)(amount - low) / (high - low), 0, 1);
        return (int)MathF.Round(minAnimCount + (maxAnimCount - minAnimCount) * share);
    }

    protected override void Start() => Init();

    protected override void Update()
    {
        if (isPaused) return;
        foreach (var item in items)
            if (item.IsFlying && item.Step()) Arrive(item);
    }

    private void Init()
    {
        if (items.Length > 0) return;
        Listen(GameController.Instance.Paused, OnGamePaused);
        target = target.OrNull() ?? FindTarget(SceneObject.Root);
        if (target == null) Log.Warning($"{GetType().Name} has no target object");
        // A position outside of the window, where waiting items are invisible.
        var rest = new Vector3(1000, 1000, Item.Transform.Position.Z);
        items = new FlyingItem[Math.Max(objectPoolCount, 1)];
        for (var i = 0; i < items.Length; i++)
        {
            var copy = i == 0 ? Item : Item.Clone(SceneObject);
            copy.SetParent(SceneObject, keepWorldPose: false);
            items[i] = new(copy, rest);
            items[i].Hide();
        }
    }

    private void Arrive(FlyingItem item)
    {
        item.Hide();
        target.OrNull()?.StartShake();
        target.OrNull()?.PlayParticles();
        PlayArrival();
        if (IsAnyFlying) return;
        IsEnabled = false;
        End();
    }

    private void OnGamePaused(bool paused)
    {
        resume?.Cancel();
        if (paused) isPaused = true;
        else resume = After(ResumeDelay, () => isPaused = false);
    }
}
