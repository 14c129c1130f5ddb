namespace Segno.Game;

/// <summary>Shows how much of a special item the player has for the next runs. Hidden if the player has none.</summary>
public abstract class NextRunItem : Component
{
    private DelayedCall? clock;

    [Authored] public Text Amount = null!;

    private protected static LevelPassRewardController Items => LevelPassRewardController.Instance;

    /// <summary>Starts to update the display once a second.</summary>
    public virtual void begin()
    {
        clock?.Cancel();
        Tick();
        clock = Every(1, Tick);
    }

    public void end()
    {
        clock?.Cancel();
        SceneObject.IsActive = false;
    }

    protected override void Awake() => SceneObject.IsActive = false;

    /// <summary>Updates the display. <see cref="begin"/> repeats this call every second of game time.</summary>
    private protected abstract void Tick();

    private protected void Show(string? amount)
    {
        SceneObject.IsActive = amount is not null;
        Amount.Content = amount ?? "";
    }
}

/// <summary>Shows the cubes that pay for the next runs, or the minutes for which runs are free.</summary>
public sealed class SPECubeController : NextRunItem
{
    private int secondCounter;

    /// <summary>Visible while the player has minutes in which runs are free.</summary>
    [Authored] public SceneObject infinity = null!;

    public static SPECubeController? Instance => SceneSingleton<SPECubeController>.InstanceOrInactive;

    public override void begin()
    {
        secondCounter = 0;
        base.begin();
    }

    private protected override void Tick()
    {
        if (Items.specialInfiniteCubeMinutes >= 1 && ++secondCounter == 60)
        {
            Items.specialInfiniteCubeMinutes--;
            secondCounter = 0;
        }

        infinity.IsActive = Items.specialInfiniteCubeMinutes >= 1;
        Show(infinity.IsActive ? $"00:{Items.specialInfiniteCubeMinutes:D2}" : Items.specialCubes >= 1 ? $"{Items.specialCubes}" : null);
    }
}

/// <summary>Shows the hearts that pay for the next revives.</summary>
public sealed class SPEHeartController : NextRunItem
{
    public static SPEHeartController? Instance => SceneSingleton<SPEHeartController>.InstanceOrInactive;

    private protected override void Tick() => Show(Items.specialHearts >= 1 ? $"{Items.specialHearts}" : null);
}

/// <summary>Shows the remaining time without ads, to the second.</summary>
public sealed class SPEAdController : NextRunItem
{
    private int secondsLeft;

    public static SPEAdController? Instance => SceneSingleton<SPEAdController>.InstanceOrInactive;

    public override void begin()
    {
        secondsLeft = 59;
        base.begin();
    }

    private protected override void Tick()
    {
        if (Items.specialAdFreeMinutes <= 0)
        {
            end();
            return;
        }

        Show($"00:{Items.specialAdFreeMinutes - 1:D2}:{secondsLeft:D2}");
        if (--secondsLeft >= 0) return;
        Items.specialAdFreeMinutes--;
        secondsLeft = 59;
    }
}
