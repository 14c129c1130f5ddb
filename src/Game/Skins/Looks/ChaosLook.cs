/*
 * Builds a cube out of eight smaller ones, whose drifting and bursting apart are computed rather
 * than written out as keys. For each piece, Make adds a part and calls Move once per axis, which
 * appends a track to both the idle and the turn clip. Only then does Moves hand the clips to an
 * animator, which plays the turn clip at each change of direction.
 */
namespace Segno.Game;

/// <summary>A cube that keeps falling apart.</summary>
internal static class ChaosLook
{
    private const string Red = "F0263C";
    private const string Black = "241A2C";
    private const float Near = 0.27f;
    private const float Far = 0.62f;

    public static SkinTail Tail() =>
        new SkinTail(Red, Black).Bar(0, 0.02f, 0.72f, 0.9f).Bar(1, -0.44f, 0.18f, 0.6f).Bar(2, 0.46f, 0.14f, 0.76f).Bar(2, -0.2f, 0.05f, 0.92f)
            .Knot(2, "Cube", new(0.1f, 0.2f, 0), new(0.8f), new(30, 20, 40)).Knot(1, "Cube", new(-0.4f, 0.4f, 0.3f), new(0.42f), new(10, 50, 20));

    [Template("Heads/Chaos")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/ChaosThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Chaos");
        Material[] paints = [HeadPaint.Matte("FFFFFF"), HeadPaint.Glossy(Red, 0.2f), HeadPaint.Matte(Black)];
        var idle = new AnimationClip { Name = "idle", Length = 1.2f, IsLooping = true };
        var turn = new AnimationClip { Name = "turn", Length = 0.34f };
        for (var i = 0; i < 8; i++)
        {
            // The bits of i pick the corner: 5 gives x 1, y -1, z 1.
            var corner = new Vector3(i % 2 * 2 - 1, i / 2 % 2 * 2 - 1, i / 4 * 2 - 1);
            var name = $"Piece{i}";
            // Neighbours along x, y and z differ by 1, 2 and 5 in the paint sum, never a multiple
            // of 3, so no two adjacent pieces share a paint.
            head.Body.Part(name, corner * Near).Solid("Cube", default, new(0.5f + i % 3 * 0.07f), paints[(i + i / 4) % 3], new(i * 9, i * 13, i * 5));
            Move(name, "X", corner.X, i);
            Move(name, "Y", corner.Y, i);
            Move(name, "Z", corner.Z, i);
        }

        head.Moves(idle, turn);
        head.Strew(1.1f, 0.9f, 0.36f).From(new(0, 0.2f, -0.5f), new(1.2f, 0.5f, 0)).Shows("Cube", Red, Black).RotationSpeed = 500;
        return head;

        void Move(string piece, string axis, float side, int index)
        {
            // The reach varies from 0.32 to 0.41 with the index, so the pieces drift unevenly.
            var away = side * (Near + 0.05f + index % 4 * 0.03f);
            var (half, end) = (idle.Length / 2, idle.Length);
            // The peak falls at 0.36, 0.54 or 0.72 seconds, within the 1.2 of the clip. Both clips
            // start and end at Near, so they join without a jump there.
            idle.Tracks.Add(new(piece, "LocalPosition." + axis, new(new(0, side * Near), new(half * (0.6f + index % 3 * 0.3f), away), new(end, side * Near))));
            turn.Tracks.Add(new(piece, "LocalPosition." + axis, new(new(0, side * Near), new(0.1f, side * Far), new(turn.Length, side * Near))));
        }
    }
}
