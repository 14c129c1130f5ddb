using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The whale at the finish. It faces the player with its mouth open, and its tongue leads the line inside.</summary>
/// <param name="rises">The time in seconds at which the whale comes out of the sea.</param>
/// <param name="ends">The time in seconds at which the line reaches the finish.</param>
internal sealed class WhaleGate(DespacitoPaint paint, double rises, double ends, float beat)
{
    /// <summary>The distance from the tip of the tongue to the mouth in world units.</summary>
    public const float Tongue = 14.2f;

    // The size of the visible part of the head in world units.
    private const float Width = 26;
    private const float Height = 14;

    // The height of the path above the water in world units.
    private const float Deck = 0.75f;

    /// <summary>Builds the whale. Its origin lies on the water, below the middle of the mouth.</summary>
    public SceneObject Build(IReadOnlyList<PlayedNote> bass)
    {
        var piece = new SceneObject("Whale gate");
        piece.Add<Landmark>();
        var foam = piece.Part("Foam", new(0, 0.5f, 10)).Grows(rises, 0.8f).Part("Swell", default).Swells(rises, 2 * beat, 8, new(1.06f, 1, 1.06f));
        foam.Solid("Cylinder 24", default, new(1.5f * Width, 0.02f, 1.36f * Width), paint.Spray);
        foam.Solid("Cylinder 24", new(0, 0.03f, 0), new(1.3f * Width, 0.02f, 1.18f * Width), paint.Crest);

        var whale = piece.Part("Rise", default).Comes(rises, new(0, -1.4f * Height, 0), 1.2f * beat);
        whale.Solid("Sphere 40", new(0, 0, 10), new(Width, 2 * Height, 22), paint.Dark);
        AddMouth(whale, bass);
        foreach (var side in new[] { -1, 1 })
        {
            AddEye(whale.Part("Eye", new(side * 10.3f, 5.2f, 3.6f), new(0, side * -34, 0)));
            whale.Part("Flipper", new(side * 11.6f, 1, 9), new(0, side * 16, side * 12)).Sways(rises, beat, 24, new(0, 0, side * 9))
                .Solid("Facets 8", new(side * 6, 0, 0), new(14, 1.2f, 5.4f), paint.Dark);
        }

        AddTongue(piece.Part("Tongue", new(0, Deck + 0.05f, 0)).Flows(rises + 1.2 * beat, beat, ease: Ease.OutSine));
        piece.Part("Tail", new(0, 0, 17)).Comes(ends + beat, new(0, -34, 0), beat).Part("Wave", default).Sways(ends + 2 * beat, beat, 12, new(0, 0, 5))
            .Take(BuildTail());
        return piece;
    }

    private SceneObject BuildTail()
    {
        const float size = 2, height = 10;
        var tail = new SceneObject("Upright tail");
        tail.Transform.LocalScale = new(size);
        tail.Solid("Hull 0,0,0.6,0.6 4,0,1,1 10,0,2,2 16,0,3,3", new(0, height, 0), Vector3.One, paint.Dark, new(90, 0, 0));
        Whale.AddTail(tail.Part("Fin", new(0, height, 0), new(90, 0, 0)), paint.Dark);
        return tail;
    }

    // Adds the mouth, which has the rings of a loudspeaker.
    private void AddMouth(SceneObject whale, IReadOnlyList<PlayedNote> bass)
    {
        var lip = whale.Part("Mouth", default);
        // Adds three more loudspeakers on the forehead.
        foreach (var (i, size) in new[] { 2.4f, 3.2f, 2.4f }.Index())
        {
            var cone = whale.Part("Speaker", new(4.6f * (i - 1), i == 1 ? 11.9f : 11.1f, i == 1 ? 3.2f : 3.8f), new(-42, 14 * (1 - i), 0));
            cone.Throbs(bass, new(1.2f, 1.2f, 1));
            foreach (var (ring, (share, material)) in new[] { (1, paint.Cream), (0.74f, paint.Coral), (0.34f, paint.Cream) }.Index())
                cone.Solid("Cylinder 20", new(0, 0, -0.12f * ring), new(size * share, 0.7f, size * share), material, new(-90, 0, 0));
        }

        lip.Board(Arch(8.2f, 9.4f, -4), new(0, 0, 4), 1, 1, 10, paint.Dark);
        // The lower jaw lies flat on the water.
        lip.Solid("Plate " + Bow(8.1f, 5.8f), new(0, Deck - 0.5f, -0.6f), new(1, 0.7f, 1), paint.Cream);
        Material[] rings = [paint.Cream, paint.Coral, paint.Cream, paint.Coral, paint.Throat];
        foreach (var (i, material) in rings.Index())
        {
            var share = 1 - 0.14f * i;
            lip.Part("Ring", new(0, 0, -1.1f - 0.12f * i))
                .Throbs([.. bass.Select(note => note with { Time = note.Time + 0.05 * (rings.Length - i) })], new(1.04f, 1.05f, 1))
                .Board(Arch(7.4f * share, 8.4f * share, 0), default, 1, 1, 0.1f, material);
        }
    }

    private void AddEye(SceneObject eye)
    {
        // The whale blinks shortly after the line has reached the finish.
        eye = eye.Part("Lid", default).Swells(ends + 1.5, 0.12f, 2, new(1, 0.1f, 1));
        eye.Solid("Cylinder 20", default, new(3, 1, 3), paint.Cream, new(-90, 0, 0));
        eye.Solid("Cylinder 20", new(0, 0.1f, -0.5f), new(2, 0.4f, 2), paint.Throat, new(-90, 0, 0));
        eye.Solid("Cylinder 12", new(0.35f, 0.45f, -0.75f), new(0.6f, 0.2f, 0.6f), paint.Cream, new(-90, 0, 0));
    }

    // Adds the tongue, which lies between the finish and the mouth.
    private void AddTongue(SceneObject tongue)
    {
        const float half = 4.4f;
        tongue.Solid("Plate " + Strip(half, Tongue), new(0, -0.3f, 0), new(1, 0.6f, 1), paint.Coral);
        tongue.Solid("Sheet " + Strip(half - 1.2f, Tongue - 1.6f), new(0, 0.02f, 0), new(1, 0.01f, 1), paint.Gum);
    }

    // Returns the outline of an arch whose feet stand at the height `foot`.
    private static string Arch(float half, float height, float foot) =>
        string.Join(' ', Enumerable.Range(0, 25).Select(i => MathF.SinCos(MathF.PI * i / 24)).Select(way => Corner(half * way.Cos, height * way.Sin))
            .Append(Corner(-half, foot - 0.01f)).Append(Corner(half, foot - 0.01f)));

    // Returns the outline of half an ellipse that extends towards the player.
    private static string Bow(float half, float length) =>
        string.Join(' ', Enumerable.Range(0, 17).Select(i => MathF.SinCos(MathF.PI * i / 16)).Select(way => Corner(half * way.Cos, -length * way.Sin)));

    // Returns the outline of a strip with a round end towards the player.
    private static string Strip(float half, float length) => string.Join(' ', Enumerable.Range(0, 17).Select(i => MathF.SinCos(MathF.PI * i / 16))
        .Select(way => Corner(half * way.Cos, half - length - half * way.Sin)).Append(Corner(-half, 0)).Append(Corner(half, 0)));

    private static string Corner(float x, float y) => FormattableString.Invariant($"{x:0.###},{y:0.###}");
}
