/*
 * Holds two independent tools. `Update` polls the switches and turns each into one command to
 * `anim`. The screenshot buttons go through `Begin`, which hides `buttonsParent` and runs
 * `SaveScreenshots` as the routine `series`, until `StopDownload` or a failed write ends it. The
 * remaining buttons write to the log.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Test tools for authors, for example switches that control an animation while the game runs, and a series of large screenshots.</summary>
public sealed class TestAnimScript : Component
{
    private const int PictureSize = 2048;

    private Routine? series;

    /// <summary>The name of the animator's state; if empty, the default state.</summary>
    [Authored] public string clipName = "";
    [Authored] public bool testStartFromBegin;
    [Authored] public bool testStart;
    [Authored] public bool testStop;
    [Authored] public bool testRewind;
    [Authored] public bool testEnd;
    [Authored] public Animator? anim;
    [Authored] public SceneObject buttonsParent = null!;

    /// <summary>
    /// Needs `anim` when `clipName` is empty, so it is read only after the null check in `Update`.
    /// </summary>
    private string Clip => clipName.Length > 0 ? clipName : anim!.States!.Default;

    [SceneCallable] public void StartSaveScreenshots1() => Begin(withTryCatch: false);

    [SceneCallable] public void StartSaveScreenshots2() => Begin(withTryCatch: true);

    [SceneCallable]
    public void StopDownload()
    {
        series?.Stop();
        buttonsParent.IsActive = true;
    }

    [SceneCallable] public void DisplayPausedTweens() => List(Tween.Targets(ofPaused: true));

    [SceneCallable] public void DisplayPlayingTweens() => List(Tween.Targets(ofPaused: false));

    [SceneCallable] public void Action() => Log.Error(SceneObject.Name);

    protected override void Update()
    {
        // Without an animator the switches stay set, and they act once one is assigned.
        if (anim == null) return;
        if (Take(ref testStartFromBegin)) Play(0, 1);
        if (Take(ref testStart)) Play(anim.NormalizedTime, 1);
        // Switches set in the same frame act from top to bottom, so `testStart` with `testStop`
        // ends at speed 0.
        if (Take(ref testStop)) anim.Speed = 0;
        // Speed 0 holds the pose: share 0 is the first moment of the clip, share 1 below is the
        // last.
        if (Take(ref testRewind)) Play(0, 0);
        if (Take(ref testEnd)) Play(1, 0);

        void Play(float share, float speed)
        {
            anim.Speed = speed;
            anim.Play(Clip, share);
        }
    }

    /// <summary>
    /// Reads and clears the switch in one step, so that setting it once gives one command rather
    /// than one in each frame.
    /// </summary>
    private static bool Take(ref bool isOn)
    {
        var wasOn = isOn;
        isOn = false;
        return wasOn;
    }

    private static void List(IEnumerable<object> targets)
    {
        foreach (var target in targets) Log.Error($"{target}");
    }

    private void Begin(bool withTryCatch)
    {
        // Stops a running series first, so that two never run at once. This also shows the
        // buttons, so they must be hidden afterwards.
        StopDownload();
        buttonsParent.IsActive = false;
        series = Run(SaveScreenshots(withTryCatch));
    }

    // Takes screenshots until the series is stopped or an image cannot be written. Each image is written to disk before the next is taken.
    private IEnumerator SaveScreenshots(bool withTryCatch)
    {
        while (true)
        {
            var camera = ScreenShotController.CopyMainCamera();
            var picture = ScreenShotController.PerformRender(camera, PictureSize, PictureSize);
            // Each round makes its own camera copy, which would pile up in the scene if it were
            // kept.
            camera.SceneObject.Destroy();
            var time = Clock.Now;
            var name = string.Create(CultureInfo.InvariantCulture, $"Screenshot_{time.Hour}-{time.Minute}-{time.Second}-{time.Millisecond}.png");
            var file = Pictures.Write(picture, Path.Combine(PMFileUtils.GetPersistentDataPath(), name));
            yield return file;
            if (file.Error is not { } error) continue;
            Log.Error("The picture was not written: " + error);
            // Without `withTryCatch`, the buttons stay hidden after a failure until `StopDownload`
            // is called.
            if (withTryCatch) buttonsParent.IsActive = true;
            yield break;
        }
    }
}
