using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A small sitting kitten.</summary>
internal static class CrystalKitten
{
    /// <summary>The outline of a kitten that is two units high.</summary>
    public static readonly string Shape = Ink.Shape([.. Ink.Round(new(-0.5f, 0, 0), new(-0.62f, 0.4f, 0), new(-0.42f, 0.9f, 0), new(-0.3f, 1.06f, 0)),
        .. Ink.Round(new(-0.46f, 1.3f, 0), new(-0.44f, 1.56f, 0)), new(-0.42f, 1.98f, 0), new(-0.16f, 1.74f, 0), new(0.16f, 1.74f, 0), new(0.42f, 1.98f, 0),
        .. Ink.Round(new(0.44f, 1.56f, 0), new(0.46f, 1.3f, 0), new(0.3f, 1.06f, 0), new(0.44f, 0.86f, 0), new(0.6f, 0.42f, 0), new(0.52f, 0.2f, 0)),
        .. Ink.Round(new(0.9f, 0.16f, 0), new(1.2f, 0.4f, 0), new(1.16f, 0.8f, 0), new(1.34f, 0.84f, 0), new(1.44f, 0.34f, 0), new(1.06f, -0.04f, 0), new(0.5f, 0, 0))]);

    /// <summary>Builds a kitten that appears at `comes`, hops at `tap` and disappears at `goes`.</summary>
    /// <param name="view">The rotation of the camera about the line, in degrees. The kitten faces the camera.</param>
    public static SceneObject Build(double comes, double tap, double goes, Vector3 view, Material fur)
    {
        const float size = 1.4f;
        var kitten = new SceneObject("Kitten");
        kitten.Part("Goes", default, StageObjects.CameraAngles + view).Shrinks(goes, new(0.01f), Pages.Cut)
            .Part("Comes", default).Flows(comes, 0.3f, isUpwards: true, Ease.OutBack)
            .Part("Hops", default).Answers([new(tap, 60, 1)], static hop => (hop.move, hop.release) = (new(0, 1.2f * size, 0), 0.5f))
            .Board(Shape, default, size, size, 0.02f, fur);
        return kitten;
    }
}
