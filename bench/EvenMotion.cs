/*
 * Plays a level against a SimulatedScreen and judges from camera matrices alone how evenly the
 * ground would seem to move. In Run, a FramePacer sets the length of each frame, and the device's
 * Drawn callback hands the screen the matrix that stands for the picture. Run also records the
 * matrix and the character's ground point of each frame on the screen's time scale. Compare then
 * sets these frames against the pictures that were shown and returns the worst deviation that a
 * constant delay cannot explain.
 */
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>Measures how evenly the ground moves on screens with different refresh rates, with and without waiting for the refresh.</summary>
internal static class EvenMotion
{
    private const string Level = "Beginning";
    private const double Seconds = 12;
    private const double MaxDelay = 0.06;
    private const double DelayStep = 0.0002;

    private static readonly Vector2 Size = new(720, 1280);

    public static IEnumerable<Figure> Measure()
    {
        foreach (var rate in new[] { 60, 75, 100, 120, 144, 165 })
        {
            var (error, delay) = Run(rate, makesWait: true);
            yield return new($"motion: at {rate} Hz the ground is off its even way by at most, px", error, Wanted: 0.2);
            yield return new("  on the screen after its moment, ms", delay);
            // 60 and 120 Hz skip this second run; 75, 100, 144 and 165 Hz make it, and its result
            // has no limit.
            if (rate % 60 != 0) yield return new("  off its way where only a timer paces the game, px", Run(rate, makesWait: false).Error);
        }
    }

    private static (double Error, double Delay) Run(int rate, bool makesWait)
    {
        using var host = LevelRun.Open();
        LevelTour.Begin(Level, () => host.Step(), static _ => { });
        var camera = CameraHolder.INSTANCE!.MainCamera;
        var screen = new SimulatedScreen(rate, makesWait);
        ((HeadlessDevices.Graphics)Painter.Device).Drawn = pass =>
        {
            // A pass with another projection must neither replace the picture nor add working
            // time.
            if (pass.Projection != camera.Projection) return;
            screen.Work();
            screen.Drawn = pass.View * pass.Projection;
        };

        var frames = new List<Moment>();
        var pacer = new FramePacer(screen, host);
        double? offset = null;
        for (var start = Clock.RealTime; Clock.RealTime < start + Seconds;)
        {
            var length = pacer.Next();
            // Set only in the first frame, this turns game time into screen time. If it were
            // renewed in each frame, drift between the two clocks would vanish from the result.
            offset ??= screen.Now - pacer.Lateness - Clock.RealTime - length;
            host.Frame(length, pacer.Lateness);
            screen.Work();
            frames.Add(new(Clock.RealTime + offset.Value, camera.View * camera.Projection, GameCharacter.Instance!.GetPosition));
        }

        return Compare(frames, screen.Shown, rate);
    }

    // Returns by how many pixels the ground is off its even movement at worst, and the delay in milliseconds until a frame appears on the screen. The
    // delay is the one with the smallest median error.
    private static (double Error, double Delay) Compare(List<Moment> frames, List<(long Refresh, Matrix4x4 Picture)> shown, int rate)
    {
        var pictures = new List<(double Time, Matrix4x4 Picture)>();
        // Of several pictures with the same refresh, only the last was visible: refreshes 10, 10,
        // 11 keep the second 10. The first tenth is left out, and so is the last picture, which
        // has no successor to compare with.
        for (var i = shown.Count / 10; i < shown.Count - 1; i++)
            if (shown[i].Refresh < shown[i + 1].Refresh) pictures.Add((shown[i].Refresh / (double)rate, shown[i].Picture));

        var (best, error, fitting) = (double.MaxValue, 0.0, 0.0);
        for (var delay = 0.0; delay < MaxDelay; delay += DelayStep)
        {
            var errors = new List<double>();
            // Pictures are in order of time, so this index only moves forward within one delay. It
            // starts at 1 so that a frame before it exists.
            var at = 1;
            foreach (var (time, picture) in pictures)
            {
                while (at < frames.Count - 1 && frames[at].Time < time - delay) at++;
                var (before, after) = (frames[at - 1], frames[at]);
                // Both ends project the same ground point, so only the camera's movement between
                // the two frames counts.
                var place = Vector2.Lerp(Place(before.Picture, after.Ground), Place(after.Picture, after.Ground),
                    (float)((time - delay - before.Time) / (after.Time - before.Time)));
                errors.Add(Vector2.Distance(place, Place(picture, after.Ground)));
            }

            errors.Sort();
            // The median chooses the delay, so single outliers hardly shift it; the reported error
            // is the largest one at that delay.
            if (errors[errors.Count / 2] < best) (best, error, fitting) = (errors[errors.Count / 2], errors[^1], delay * 1000);
        }

        return (error, fitting);
    }

    private static Vector2 Place(Matrix4x4 picture, Vector3 point)
    {
        // Division by W gives -1 to 1 across the screen, and half the size turns that into pixels
        // from the centre: 0.5 in X becomes 180.
        var clip = Vector4.Transform(point, picture);
        return new Vector2(clip.X, clip.Y) / clip.W * Size / 2;
    }

    private readonly record struct Moment(double Time, Matrix4x4 Picture, Vector3 Ground);
}
