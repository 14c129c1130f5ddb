using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A tiny sitting kitten, seen from behind.</summary>
internal static class CrystalKitten
{
    private static readonly string Shape = Ink.Shape([.. Ink.Round(new(-0.5f, 0, 0), new(-0.62f, 0.4f, 0), new(-0.42f, 0.9f, 0), new(-0.3f, 1.06f, 0)),
        .. Ink.Round(new(-0.46f, 1.3f, 0), new(-0.44f, 1.56f, 0)), new(-0.42f, 1.98f, 0), new(-0.16f, 1.74f, 0), new(0.16f, 1.74f, 0), new(0.42f, 1.98f, 0),
        .. Ink.Round(new(0.44f, 1.56f, 0), new(0.46f, 1.3f, 0), new(0.3f, 1.06f, 0), new(0.44f, 0.86f, 0), new(0.6f, 0.42f, 0), new(0.52f, 0.2f, 0)),
        .. Ink.Round(new(0.9f, 0.16f, 0), new(1.2f, 0.4f, 0), new(1.16f, 0.8f, 0), new(1.34f, 0.84f, 0), new(1.44f, 0.34f, 0), new(1.06f, -0.04f, 0), new(0.5f, 0, 0))]);

    /// <summary>Builds a kitten, two units high at a `size` of 1, that comes at a time and hops at a tap.</summary>
    /// <param name="view">The rotation of the camera about the line, in degrees. The kitten faces the camera.</param>
    public static SceneObject Build(float size, double comes, double tap, Vector3 view, Material fur)
    {
        var kitten = new SceneObject("Kitten");
        kitten.Part("Faces the camera", default, StageObjects.CameraAngles + view).Part("Comes", default).Flows(comes, 0.3f, isUpwards: true, Ease.OutBack)
            .Part("Hops", default).Answers([new(tap, 60, 1)], hop => (hop.move, hop.release) = (new(0, 1.2f * size, 0), 0.5f))
            .Board(Shape, default, size, size, 0.02f, fur);
        return kitten;
    }
}
