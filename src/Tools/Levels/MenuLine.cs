using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Game.AnimContainer;

namespace Segno.Tools;

/// <summary>
/// The small line on a level's model in the menu. While the level is selected, the line runs over its path again and again. Otherwise the whole line
/// is shown.
/// </summary>
internal sealed class MenuLine(SceneObject parent, Material material, float width)
{
    private const float Height = 0.4f;
    private const float BackSeconds = 0.7f;
    private const float RunSeconds = 3.6f;
    private const float RestSeconds = 1.2f;
    private const float Blink = 0.01f;

    // A length that is too small to see, but not zero.
    private const float Nothing = 0.001f;

    private readonly SceneObject line = parent.Part("Line", default);

    public void Lay(LevelPreviewObject model, params ReadOnlySpan<Vector3> corners)
    {
        var length = 0f;
        for (var i = 1; i < corners.Length; i++) length += (corners[i] - corners[i - 1]).Length();
        var passed = 0f;
        for (var i = 1; i < corners.Length; i++)
        {
            var stretch = (corners[i] - corners[i - 1]).Length() / length;
            var (back, run) = (stretch * BackSeconds, stretch * RunSeconds);
            AddTail(model, corners[i - 1], corners[i], Math.Max((1 - passed) * BackSeconds - back, 0), back, BackSeconds + passed * RunSeconds, run);
            passed += stretch;
        }

        AddHead(model, corners, length / RunSeconds);
    }

    private void AddHead(LevelPreviewObject model, ReadOnlySpan<Vector3> corners, float speed)
    {
        var head = AddBox("Head", corners[0], new(width, Height, width));
        var markers = line.Part("Markers", default);
        foreach (var corner in corners[1..]) markers.Part("Marker", Raise(corner));
        var size = head.Transform.LocalScale;
        var way = Play(model, head, Grow(size, size, 0, BackSeconds), Grow(size, size, 0, RestSeconds));
        line.Add<LevelPreviewCharacterAnim>(run =>
        {
            run.playerAnim = way;
            run.pointsParent = markers;
            run.speed = speed;
        });
    }

    // Adds the piece of the line between two corners. The piece ends slightly beyond the second corner to cover it.
    private void AddTail(LevelPreviewObject model, Vector3 from, Vector3 to, float backStart, float backSeconds, float runStart, float runSeconds)
    {
        var way = to - from;
        var start = from + Vector3.Normalize(way) * width / 2;
        var (none, whole) = (SizeOf(Vector3.Normalize(way) * Nothing), SizeOf(way));
        var (gone, laid) = (Raise(start), Raise(start + way / 2));
        var tail = AddBox("Tail", start + way / 2, whole);
        var pause = runStart - backStart - backSeconds;
        List<AnimParameters> steps = [Grow(whole, none, backStart, backSeconds, isFirst: true), Move(laid, gone, backSeconds, isFirst: true)];
        // Shrinks the hidden piece of the line to a point, because even a very thin piece would be visible from the front.
        if (pause > 2 * Blink) steps.AddRange([Grow(none, new(Nothing), 0, Blink), Grow(new(Nothing), none, pause - 2 * Blink, Blink)]);
        steps.AddRange([Grow(none, whole, 0, runSeconds), Move(gone, laid, runSeconds),
            Grow(whole, whole, 0, BackSeconds + RunSeconds + RestSeconds - runStart - runSeconds)]);
        Play(model, tail, [.. steps]);

        Vector3 SizeOf(Vector3 along) => new(along.X == 0 ? width : MathF.Abs(along.X), Height, along.Z == 0 ? width : MathF.Abs(along.Z));
    }

    private static AnimParameters Grow(Vector3 from, Vector3 to, float delay, float seconds, bool isFirst = false) =>
        new()
        {
            animType = AnimType.Scale,
            animEase = Ease.Linear,
            startTime = delay,
            duration = seconds,
            startValue = from,
            endValue = to,
            overrideStartVal = isFirst
        };

    // Returns an animation step that moves an object. The step starts together with the previous step.
    private static AnimParameters Move(Vector3 from, Vector3 to, float seconds, bool isFirst = false) =>
        new()
        {
            addType = AddType.Join,
            animType = AnimType.LocalPosition,
            animEase = Ease.Linear,
            duration = seconds,
            startValue = from,
            endValue = to,
            overrideStartVal = isFirst
        };

    private SceneObject AddBox(string name, Vector3 place, Vector3 size)
    {
        var box = line.Solid("Cube", Raise(place), size, material);
        box.Name = name;
        return box;
    }

    private static Vector3 Raise(Vector3 place) => place + new Vector3(0, Height / 2, 0);

    private static AnimContainer Play(LevelPreviewObject model, SceneObject part, params AnimParameters[] steps)
    {
        var way = part.Add<AnimContainer>(way =>
        {
            way.anims = [.. steps];
            way.loopCount = -1;
            way.onLoopStopRewind = true;
        });
        model.showEvent.Wire(way, nameof(way.StartAnim));
        model.hideEvent.Wire(way, nameof(way.StopAnim), false);
        return way;
    }
}
