using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Looks for broken pictures of a run: something hides the line and all of the way ahead at once, or something large comes or goes within one
/// frame though no beat explains it. The scene is not drawn for that.
/// </summary>
internal sealed class PictureTrial(LevelBase level, LineOfSight sight, SongMarks song)
{
    // Of a wide picture.
    private const float LeastShare = 0.02f;
    private const float Aspect = 16f / 9;

    // A thing that ends this near to a place does not hide it.
    private const float Nearness = 1;

    // The first frames of a run put everything in its place.
    private const float Start = 0.2f;

    private readonly SceneObject top = level.LoadedObjectsCollection[0].ObstacleContainersHolder!;
    private readonly MeshRenderer[] things = [.. level.LoadedObjectsCollection[0].ObstacleContainersHolder!.FindAll<MeshRenderer>(includeInactive: true)];
    private readonly List<MeshRenderer> changed = [];
    private bool[]? wereThere;
    private float hiddenUntil = -1;

    public List<string> Problems { get; } = [];

    /// <summary>Large things that may have come or gone before the player's eyes; only a picture tells for sure.</summary>
    public List<SuddenThing> SuddenThings { get; } = [];

    /// <summary>After each frame.</summary>
    public void FindSuddenThings()
    {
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
        foreach (var piece in changed.GroupBy(PieceOf))
        {
            MeshRenderer largest;
            var share = Math.Min(piece.Sum(ShareOf), 1);
            if (share < LeastShare || IsCovered(largest = piece.MaxBy(ShareOf)!)) continue;
            SuddenThings.Add(new(level.CurrentTime, largest.SceneObject.Path, piece.First().Index >= 0));
        }
    }

    /// <param name="turns">The next ones that are on the screen.</param>
    public void FindHiddenLine(IReadOnlyList<Vector3> turns)
    {
        if (turns.Count == 0 || GameCharacter.Instance is not { IsCarried: false } line || level.CurrentTime < hiddenUntil) return;
        if (WhatHides(line.GetPosition).OrNone() is not { } thing || turns.Any(turn => WhatHides(turn) == null)) return;
        hiddenUntil = level.CurrentTime + 1;
        Problems.Add(string.Create(CultureInfo.InvariantCulture, $"at {level.CurrentTime:0.00} s {thing.Path} hides the line and its way"));
    }

    // By a whole beat, or by a tap, which some things answer half a beat later.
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
        return thing.OrNone()?.Get<MeshRenderer>() is { SharedMaterial.Info.IsTransparent: true } ? null : thing;
    }

    private bool IsCovered(MeshRenderer thing)
    {
        var (eye, middle) = (Camera.Main!.Transform.Position, thing.Bounds.Center);
        var way = middle - eye;
        return sight.Cast(eye, way, way.Length() - thing.Bounds.Size.Length() / 2 - Nearness) is { } hit
            && PieceOf(hit.Collider.SceneObject) != PieceOf(thing);
    }

    private SceneObject PieceOf(Component part) => PieceOf(part.SceneObject);

    // What the script has placed as a whole.
    private SceneObject PieceOf(SceneObject part)
    {
        var piece = part;
        while (piece.Parent.OrNone() is { } parent && parent != top && parent.Get<ObstacleContainer>() == null) piece = parent;
        return piece;
    }

    // Of a wide picture, as far as the haze lets it through.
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

/// <summary>Something that has come or gone within one frame, at a second of the song.</summary>
internal sealed record SuddenThing(float Time, string Name, bool Comes);
