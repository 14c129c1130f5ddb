using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Changes of the whole picture with the phrases.
public sealed partial class CourseBuilder
{
    // In brightness: nearer, and the path cannot be told from the ground.
    private const float FaintContrast = 1.3f;
    private const float LongestFaint = 0.1f;

    // Seconds of a change of colours. Longer, and it comes after the beat.
    private const float Change = 0.25f;
    private const float SlowChange = 1.2f;

    // From the side on which the line sets off, so that the first turn is seen before the start.
    private static readonly Vector3 FirstView = new(0, 14, 0);

    private readonly List<(double Time, Vector3 To, float Seconds)> turns = [];
    private readonly List<(double Time, Vector3 To, float Seconds)> steps = [];

    /// <summary>Free places are looked for in the view of their moment, not as if one always looked straight ahead. Say it, and all
    /// turns of the view, before anything is placed.</summary>
    public bool MindsView { get; set; }

    /// <summary>One look for each phrase: on the beat with which it begins, and slowly only where the song itself grows quiet.</summary>
    public void Wear(IEnumerable<ColorSet> looks, float? seconds = null)
    {
        foreach (var (look, phrase) in looks.Zip(Song.Phrases))
            Wear(look, phrase.Time, seconds ?? (phrase.Kind is PhraseKind.Bridge or PhraseKind.Ending ? SlowChange : Change));
    }

    public void Wear(ColorSet look, double time, float seconds = Change) => Put(Moods.Colors(time, look, seconds), On(time));

    /// <summary>Turns the view by some degrees about the line, from a moment on. The first call ends the view of the start.</summary>
    public void Turn(double time, Vector3 view, float seconds = 2.5f)
    {
        turns.Add((time, view, seconds));
        Put(Moods.View(time, view, seconds), On(time));
    }

    /// <summary>Moves the camera so many times as far off as usual, from a moment on; <see cref="Zoom"/> is that of the start.</summary>
    public void StepBack(double time, float times, float seconds = 2)
    {
        steps.Add((time, new(times), seconds));
        Put(Moods.Distance(time, times, seconds), On(time));
    }

    internal Vector3 ViewAt(double time) => ComeTo(time, View, turns);

    // Who begins at a crown sees it as one who comes there.
    private void TurnTo(double time, Transform view)
    {
        view.LocalEulerAngles = ComeTo(time, View, turns);
        view.LocalScale = ComeTo(time, new(Zoom), steps);
    }

    // Each change begins where the one before it has come to.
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

    // Halfway through a change that makes a dark path light, or a light one dark, it is as bright as the ground: such changes go by in a blink.
    private void QuickenChanges()
    {
        IReadOnlyDictionary<Material, ColorSet.MatColor> before = new Dictionary<Material, ColorSet.MatColor>();
        foreach (var change in Root.FindAll<EnvColorAnimator>(includeInactive: true).OrderBy(change => change.TriggerTime))
        {
            var after = change.colorSet!.colorSet!.MaterialColors;
            var faint = FaintShare(before, after, FloorAt(change.TriggerTime).Material) * change.duration;
            if (faint > LongestFaint) change.duration *= LongestFaint / faint;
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
