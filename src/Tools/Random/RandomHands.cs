using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Sends the input of a random player. A press can last several frames while the player does other things.</summary>
internal sealed class RandomHands(HeadlessHost host)
{
    private const int Fingers = 4;

    private readonly List<(long Frame, Action Act)> coming = [];
    private readonly Vector2?[] fingers = new Vector2?[Fingers];
    private long frame;

    public bool IsHolding => Array.Exists(fingers, static held => held is not null);

    /// <summary>Sends the input that is due. Call this before each frame.</summary>
    public void Step()
    {
        frame++;
        // Runs the inputs in the order in which they were planned.
        foreach (var (_, act) in coming.Where(entry => entry.Frame <= frame).ToArray()) act();
        coming.RemoveAll(entry => entry.Frame <= frame);
    }

    public void Later(int frames, Action act) => coming.Add((frame + frames, act));

    /// <summary>
    /// Presses at `place`, moves by `way` within `frames` frames, and releases. Uses a finger if the mouse is already pressed. If `frames` is 0, the
    /// press ends at once without a movement.
    /// </summary>
    public void Press(Vector2 place, Vector2 way, int frames)
    {
        var finger = Array.FindIndex(fingers, static held => held is null);
        if (finger < 0) return;
        Point(InputKind.PointerDown, finger, place);
        for (var i = 1; i <= frames && way != default; i++)
        {
            var next = place + way * i / frames;
            Later(i, () => Point(InputKind.PointerMove, finger, next));
        }

        if (frames == 0) Point(InputKind.PointerUp, finger, place);
        else Later(frames, () => Point(InputKind.PointerUp, finger, place + way));
    }

    public void Press(Key key, int frames)
    {
        host.Feed(new(InputKind.KeyDown) { Key = key });
        if (frames == 0) Release();
        else Later(frames, Release);

        void Release() => host.Feed(new(InputKind.KeyUp) { Key = key });
    }

    private void Point(InputKind kind, int finger, Vector2 place)
    {
        // Events of a finger that was already released are ignored.
        if (kind != InputKind.PointerDown && fingers[finger] is null) return;
        fingers[finger] = kind == InputKind.PointerUp ? null : place;
        host.Feed(new(kind) { Pointer = finger, Position = place });
    }
}
