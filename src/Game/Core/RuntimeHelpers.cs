/*
 * Each DelayedCall starts its own routine on this component, which Awake registers as the scene's
 * singleton so that callers can reach it through INSTANCE.
 */
namespace Segno.Game;

/// <summary>Calls a method after some frames.</summary>
[ForLevels]
public sealed class RuntimeHelpers : Component
{
    public static RuntimeHelpers? INSTANCE => SceneSingleton<RuntimeHelpers>.Instance;

    public void DelayedCall(int frameCount, Action? action) => Run(WaitForFrames(frameCount, action));

    protected override void Awake() => SceneSingleton<RuntimeHelpers>.Register(this);

    private static IEnumerator WaitForFrames(int frameCount, Action? action)
    {
        if (action is null) yield break;
        // A count of 2 yields twice before the action runs; zero or less skips the loop.
        for (; frameCount > 0; frameCount--) yield return Wait.NextFrame;
        action();
    }
}
