namespace Segno.Game;

/// <summary>Base of floors that switch between two looks at a constant interval, for a limited time.</summary>
[ForLevels]
public abstract class FlashingFloor : Component
{
    private bool toggled;

    /// <summary>Seconds between two switches.</summary>
    [Authored] public float colorDuration = 0.5f;

    /// <summary>The number of seconds during which the floor switches.</summary>
    [Authored] public float animDuration;

    private protected Routine? Show { get; private set; }

    [SceneCallable] public void StartFloorAnim() => Show = Run(Flash());

    private protected abstract void Switch(bool lit);

    private protected abstract void LevelReseted(LevelBase level);

    protected override void OnEnable() => Listen(LevelBase.LevelResetedEvent, LevelReseted);

    private IEnumerator Flash()
    {
        for (var elapsed = 0f; elapsed < animDuration; elapsed += colorDuration == 0 ? 1 : colorDuration)
        {
            toggled = !toggled;
            Switch(toggled);
            yield return Wait.Seconds(colorDuration);
        }
    }
}
