/*
 * Reuses a fixed set of trails as strokes. `EnableTrial` takes the first trail that is not in
 * `usedTrails`, and `DisableTrial` leaves it in the world. The trail stays reserved until
 * `ClearTrial` brings it back, so no new stroke begins while all trails are in use.
 */
namespace Segno.Game;

// Controls the brush strokes.
public sealed partial class PaintBrush
{
    // Begins a new stroke if an unused trail is left. Does nothing while a stroke is being painted.
    private void EnableTrial()
    {
        if (currentTrial >= 0) return;
        currentTrial = Array.FindIndex(trails, trail => !usedTrails.Contains(trail.Transform));
        if (currentTrial < 0) return;
        trailTimeFactore = 0;
        var stroke = trails[currentTrial];
        // `DisableTrial` may have made this lifetime infinite during an earlier use.
        stroke.Lifetime = trailTimes[currentTrial];
        usedTrails.Add(stroke.Transform);
        stroke.SceneObject.SetParent(trailsParent.SceneObject);
        stroke.Transform.LocalPosition = Vector3.Zero;
        stroke.IsEnabled = true;
        stroke.Clear();
        timeToClear = Clock.RealTime + FreshTime;
    }

    // Ends the current stroke, which stays in the world.
    private void DisableTrial()
    {
        if (currentTrial >= 0)
        {
            trails[currentTrial].SceneObject.SetParent(null);
            trails[currentTrial].Lifetime = float.PositiveInfinity;
        }

        currentTrial = -1;
    }

    private void ClearTrial(int index)
    {
        var stroke = trails[index];
        if (stroke == null) return;
        stroke.IsEnabled = false;
        stroke.Clear();
        stroke.SceneObject.SetParent(trailsParent.SceneObject);
        usedTrails.Remove(stroke.Transform);
    }

    /// <summary>
    /// Also resets the state of the run, so `HeroStarted` must call this before it begins a stroke
    /// and sets `isStarted`.
    /// </summary>
    private void ClearTrials()
    {
        for (var i = 0; i < trails.Length; i++) ClearTrial(i);
        currentTrial = -1;
        isStarted = false;
        isBackgroundTouched = true;
    }

    /// <summary>
    /// Moves the lifetime back and forth between its two limits. With 0.4, 0.7 and a speed of 1,
    /// each direction takes about a second, and a factor of 0.5 gives 0.55 seconds.
    /// </summary>
    private void GrowTrial()
    {
        if (currentTrial < 0 || trailTimeSpeed <= 0) return;
        if (trailTimeFactore >= 1) trailTimeFactoreSign = -1;
        else if (trailTimeFactore <= 0) trailTimeFactoreSign = 1;
        trailTimeFactore += Clock.SmoothFrameTime * trailTimeSpeed * trailTimeFactoreSign;
        trails[currentTrial].Lifetime = Maths.Lerp(trailTimeFrom, trailTimeTo, trailTimeFactore);
    }
}
