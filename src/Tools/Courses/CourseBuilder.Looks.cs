using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The colours and the camera views of the level.
public sealed partial class CourseBuilder
{
    // The minimum contrast in brightness. Below it the path cannot be distinguished from the ground.
    private const float FaintContrast = 1.3f;
    private const float MaxFaint = 0.1f;

    // The default duration of a change of colours in seconds. A longer change would seem to come after the beat.
    private const float Change = 0.25f;
    private const float SlowChange = 1.2f;

    // The first view is turned to the side to which the line starts, so that the first turn is visible before the start.
    private static readonly Vector3 FirstView = new(0, 14, 0);

    private readonly List<(double Time, Vector3 To, float Seconds)> turns = [];
    private readonly List<(double Time, Vector3 To, float Seconds)> steps = [];

    /// <summary>
    /// Whether the search for a free position considers how the camera is rotated when the line passes. Set this property and all rotations of the
    /// camera before the first search.
    /// </summary>
    public bool UsesCameraView { get; set; }

    /// <summary>Sets the colours for each phrase. They change at the beginning of the phrase, by default more slowly in bridges and endings.</summary>
    public void Wear(IEnumerable<ColorSet> looks, float? seconds = null)
    {
        foreach (var (look, phrase) in looks.Zip(Song.Phrases))
            Wear(look, phrase.Time, seconds ?? (phrase.Kind is PhraseKind.Bridge or PhraseKind.Ending ? SlowChange : Change));
    }

    public void Wear(ColorSet look, double time, float seconds = Change) => Put(Moods.Colors(time, look, seconds), On(time));

    /// <summary>
    /// Rotates the camera around the line to the angles `view`, in degrees. The rotation starts at `time`. Throws an exception after the first search
    /// for a free position, because that search can depend on the view.
    /// </summary>
    /// <param name="distance">The distance of the camera, as a multiple of its default; null leaves it unchanged.</param>
    public void Turn(double time, Vector3 view, float seconds = 2.5f, float? distance = null)
    {
        RequireNoSearch();
        AddTurn(time, view, seconds);
        if (distance is { } times) StepBack(time, times, seconds);
    }

    private void AddTurn(double time, Vector3 view, float seconds = 2.5f)
    {
        turns.Add((time, view, seconds));
        Put(Moods.View(time, view, seconds), On(time));
    }

    /// <summary>Changes the distance of the camera to `times` its default, starting at `time`. <see cref="Zoom"/> is the distance at the start.</summary>
    public void StepBack(double time, float times, float seconds = 2)
    {
        steps.Add((time, new(times), seconds));
        Put(Moods.Distance(time, times, seconds), On(time));
    }

    internal Vector3 ViewAt(double time) => ComeTo(time, View, turns);

    // Sets the view of a checkpoint, so that a run from there begins with the same view as a run that arrives there.
    private void TurnTo(double time, Transform view)
    {
        view.LocalEulerAngles = ComeTo(time, View, turns);
        view.LocalScale = ComeTo(time, new(Zoom), steps);
    }

    // Returns the value that the changes have reached at a time. Each change starts from the value of the previous one.
    private static Vector3 ComeTo(double time, Vector3 value, List<(double Time, Vector3 To, float Seconds)> changes)
    {
        var past = changes.Where(change => change.Time < time).OrderBy(static change => change.Time).ToList();
        foreach (var (i, change) in past.Index())
        {
            var end = i + 1 < past.Count ? past[i + 1].Time : time;
            var share = (float)Math.Min((end - change.Time) / change.Seconds, 1);
            value = Vector3.Lerp(value, change.To, (1 - MathF.Cos(share * MathF.PI)) / 2);
        }

        return value;
    }

    // Shortens some changes of colours. While a path changes from dark to light or back, it can be as bright as the ground for a moment, so that the
    // player cannot see it.
    private void QuickenChanges()
    {
        IReadOnlyDictionary<Material, ColorSet.MatColor> before = new Dictionary<Material, ColorSet.MatColor>();
        foreach (var change in Root.FindAll<EnvColorAnimator>(includeInactive: true).OrderBy(change => change.TriggerTime))
        {
            var after = change.colorSet!.colorSet!.MaterialColors;
            var faint = FaintShare(before, after, FloorAt(change.TriggerTime).Material) * change.duration;
            if (faint > MaxFaint) change.duration *= MaxFaint / faint;
            before = after;
        }
    }

    private float FaintShare(IReadOnlyDictionary<Material, ColorSet.MatColor> before, IReadOnlyDictionary<Material, ColorSet.MatColor> after, Material path)
    {
        const int steps = 60;
        if (Ground is null || new[] { path, Ground }.Any(material => !before.ContainsKey(material) || !after.ContainsKey(material))) return 0;
        return Enumerable.Range(0, steps).Count(step => Contrast.Between(Halfway(path, step), Halfway(Ground, step)) < FaintContrast) / (float)steps;

        Color Halfway(Material material, int step) => Color.Blend(before[material].Col, after[material].Col, step / (float)steps);
    }
}
