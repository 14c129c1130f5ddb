/*
 * Alternates between a wait and a fade, both timed by `counter`. During a fade, `lastCanvasIndex`
 * is the group that goes out and `canvasIndex` the one that comes in.
 */
namespace Segno.Game;

/// <summary>Cross-fades between groups of the interface in an endless loop.</summary>
[ForLevels]
public sealed class CanvasGroupsFadeAnimator : Component
{
    private int canvasIndex;
    private int lastCanvasIndex;
    private bool isWaiting;
    private float counter;

    [Authored] public float DurationPerCanvas;
    [Authored] public float FadeDuration;
    [Authored] public List<CanvasGroup> canvases = [];

    [SceneCallable] public void ResetCounters() => counter = 0;

    protected override void OnEnable()
    {
        canvasIndex = 0;
        lastCanvasIndex = canvases.Count - 1;
        isWaiting = true;
        counter = 0;
        foreach (var (index, group) in canvases.Index()) group.Alpha = index == 0 ? 1 : 0;
    }

    protected override void Update()
    {
        // Past the last group, the index wraps to 0 and the fade starts one frame later. With
        // three groups, 2 becomes 3 at the end of the wait, then 0, so group 2 fades into group 0.
        if (canvasIndex >= canvases.Count)
        {
            canvasIndex = 0;
            return;
        }

        counter += Clock.FrameTime;
        if (isWaiting)
        {
            if (counter < DurationPerCanvas) return;
            isWaiting = false;
            counter = 0;
            lastCanvasIndex = canvasIndex++;
            return;
        }

        var share = Maths.SafeRatio(counter, FadeDuration);
        canvases[lastCanvasIndex].Alpha = 1 - Math.Min(share, 1);
        canvases[canvasIndex].Alpha = Math.Min(share, 1);
        if (share >= 1) (isWaiting, counter) = (true, 0);
    }
}
