namespace Segno.Game;

/// <summary>
/// Lets a reward rise from where it was earned, spread, and swarm to its counter. The flight changes neither the balance nor the counter. It lies
/// above all panels, takes no touches, and closes its own state behind the last arrival.
/// </summary>
public abstract class FlyIn : Component
{
    // The eyes need a moment to come back to the game.
    private const float ResumeDelay = 0.25f;

    private FlyingItem[] items = [];
    private DelayedCall? resume;
    private bool isPaused;

    /// <summary>Without one it is the first of its kind in the scene.</summary>
    [Authored] public FlyInTarget? target;

    /// <summary>The most that fly at a time.</summary>
    [Authored] public int objectPoolCount = 50;

    /// <summary>How many fly for a small reward, and for a large one.</summary>
    [Authored] public int minAnimCount = 1;
    [Authored] public int maxAnimCount = 25;

    /// <summary>Units a second.</summary>
    [Authored] public SpeedParam translateSpeedParam = new();

    /// <summary>The share of the turn towards the counter that is made in a second.</summary>
    [Authored] public SpeedParam directionSpeedParam = new();

    /// <summary>Degrees a second.</summary>
    [Authored] public SpeedParam rotationSpeedParam = new();

    /// <summary>How much an item grows on its way.</summary>
    [Authored] public SpeedParam scaleSpeedParam = new() { startSpeed = 0, endSpeed = 0 };
    [Authored] public float scaleRandomFrom = 0.2f;
    [Authored] public float scaleRandomTo = 0.5f;
    [Authored] public float minDistanceToDone = 0.01f;

    /// <summary>The first of those that fly; the others are its copies.</summary>
    [Authored] public SceneObject Item = null!;

    private protected abstract GameState State { get; }

    private static RewardAnimController Order => RewardAnimController.Instance;

    private bool IsAnyFlying => Array.Exists(items, static item => item.IsFlying);

    /// <summary>Sends off what <see cref="RewardAnimController"/> asks for, beside what is still on its way.</summary>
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

    /// <summary>Number of flying items: <see cref="minAnimCount"/> up to the lower amount, <see cref="maxAnimCount"/> from the higher one on.</summary>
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
        target = target.OrNone() ?? FindTarget(SceneObject.Root);
        if (target == null) Log.Warning($"{GetType().Name} has no target object");
        // Far outside of every window.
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
        target.OrNone()?.StartShake();
        target.OrNone()?.PlayParticles();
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
