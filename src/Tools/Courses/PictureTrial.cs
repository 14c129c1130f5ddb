using System.Globalization;
using System.Numerics;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Looks for errors in the images of a run: objects that hide the line and the path ahead, and large objects that suddenly appear or disappear.
/// </summary>
/// <param name="graphics">Draws the moments at which objects appear or disappear. If it is null, only objects that hide the line are found.</param>
internal sealed class PictureTrial(LevelBase level, LineOfSight sight, SongMarks song, HiddenGraphics? graphics)
{
    // A change counts only if it covers at least this share of an upright or a wide frame.
    private const float MinShare = 0.02f;
    private const float Aspect = 16f / 9;

    // The distance in world units within which an object does not count as hiding a position.
    private const float Nearness = 1;

    // Changes within this many seconds after the start of the song are ignored.
    private const float Start = 0.2f;

    private readonly SceneObject top = level.LoadedObjectsCollection[0].ObstacleContainersHolder!;
    private readonly MeshRenderer[] things = [.. level.LoadedObjectsCollection[0].ObstacleContainersHolder!.FindAll<MeshRenderer>(includeInactive: true)];
    private readonly List<MeshRenderer> changed = [];
    private readonly SceneDifference? difference = graphics is null ? null : new(graphics);
    private bool[]? wereThere;
    private float hiddenUntil = -1;

    public List<string> Problems { get; } = [];

    /// <summary>Checks the scene for sudden changes. Call this after each frame.</summary>
    public void FindSuddenThings()
    {
        if (difference is null) return;
        changed.Clear();
        var areThere = wereThere ?? new bool[things.Length];
        for (var i = 0; i < things.Length; i++)
        {
            var isThere = things[i].Index >= 0;
            if (isThere == areThere[i]) continue;
            areThere[i] = isThere;
            changed.Add(things[i]);
        }

        var isFirst = wereThere is null || level.CurrentTime < Start;
        wereThere = areThere;
        if (isFirst || changed.Count == 0 || IsExplained(level.CurrentTime)) return;
        // The boxes around the objects cover at least as much as the objects themselves, so a small total needs no exact measurement.
        if (changed.Sum(ShareOf) < MinShare / (Aspect * Aspect)) return;
        var (upright, wide) = difference.Measure(changed);
        var share = Math.Max(upright, wide);
        if (share < MinShare) return;
        var largest = changed.MaxBy(ShareOf)!;
        Problems.Add(string.Create(CultureInfo.InvariantCulture,
            $"at {level.CurrentTime:0.00} s {PieceOf(largest.SceneObject).Path} {(largest.Index >= 0 ? "comes" : "goes")} within a frame, without a beat, "
                + $"on {share * 100:0} % of the {(upright > wide ? "upright" : "wide")} picture"));
    }

    /// <param name="turns">The positions of the next turns that are on the screen.</param>
    public void FindHiddenLine(IReadOnlyList<Vector3> turns)
    {
        if (turns.Count == 0 || GameCharacter.Instance is not { IsCarried: false } line || level.CurrentTime < hiddenUntil) return;
        if (WhatHides(line.GetPosition).OrNull() is not { } thing || turns.Any(turn => WhatHides(turn) == null)) return;
        hiddenUntil = level.CurrentTime + 1;
        Problems.Add(string.Create(CultureInfo.InvariantCulture, $"at {level.CurrentTime:0.00} s {thing.Path} hides the line and its way"));
    }

    // Returns whether an object may appear or disappear at this time, because there is a beat or a tap. Some objects react half a beat after the tap.
    private bool IsExplained(float time)
    {
        const double tolerance = 0.05;
        var beat = 60.0 / song.Tempo;
        return Math.Abs(time - Math.Round(time / beat) * beat) < tolerance
            || song.Taps.Any(tap => Math.Abs(tap - time) < tolerance || Math.Abs(tap + beat / 2 - time) < tolerance);
    }

    private SceneObject? WhatHides(Vector3 place)
    {
        var eye = Camera.Main!.Transform.Position;
        var thing = sight.Cast(eye, place - eye, Vector3.Distance(eye, place) - Nearness)?.Collider.SceneObject;
        return thing.OrNull()?.Get<MeshRenderer>() is { SharedMaterial.Info.IsTransparent: true } ? null : thing;
    }

    // Returns the whole object that the script has placed and that contains `part`.
    private SceneObject PieceOf(SceneObject part)
    {
        var piece = part;
        while (piece.Parent.OrNull() is { } parent && parent != top && parent.Get<ObstacleContainer>() == null) piece = parent;
        return piece;
    }

    // Returns the share of a wide frame that the box around an object covers, reduced by the fog.
    private static float ShareOf(MeshRenderer thing)
    {
        var (camera, box) = (Camera.Main!, thing.Bounds);
        var (low, high, clear) = (new Vector2(1), new Vector2(-1), 0f);
        for (var i = 0; i < 8; i++)
        {
            var corner = box.Center + box.Size / 2 * new Vector3(i % 2 * 2 - 1, i / 2 % 2 * 2 - 1, i / 4 * 2 - 1);
            var seen = Vector3.Transform(corner, camera.View);
            var depth = Math.Max(seen.Z, camera.Near);
            var clip = Vector4.Transform(new Vector4(seen with { Z = depth }, 1), camera.Projection);
            var place = Vector2.Clamp(new Vector2(clip.X * camera.Aspect / Aspect, clip.Y) / clip.W, -Vector2.One, Vector2.One);
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            if (seen.Z > 0) clear = Math.Max(clear, (SceneLook.FogEnd - depth) / (SceneLook.FogEnd - SceneLook.FogStart));
        }

        var size = Vector2.Max(high - low, Vector2.Zero) / 2;
        return size.X * size.Y * Math.Clamp(clear, 0, 1);
    }
}
