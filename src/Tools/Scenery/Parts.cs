using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Short words for putting pieces of scenery together.</summary>
internal static class Parts
{
    /// <summary>Soft light around something, as broad as its size. A tilt of 90 lays it on the ground, one of 45 turns it towards the eye.</summary>
    public static SceneObject Glow(this SceneObject piece, Vector3 place, float size, Material material, Color? light = null, float tilt = 45)
    {
        var sprite = Resources.Load<Sprite>("pictures/glow")!;
        var glow = piece.Part("Glow", place, new(tilt, 0, 0));
        glow.Transform.LocalScale = new(size * 100 / sprite.Size.X);
        glow.Add<SpriteRenderer>(picture => (picture.Sprite, picture.Color, picture.SharedMaterial) = (sprite, light ?? Color.White, material));
        return glow;
    }

    /// <summary>Hangs a whole piece on a part.</summary>
    public static SceneObject Take(this SceneObject part, SceneObject piece)
    {
        piece.SetParent(part, keepWorldPose: false);
        return part;
    }

    /// <summary>Something between 0 and 1, the same for each number; several kinds for one number have nothing to do with each other.</summary>
    public static float Any(int number, int kind)
    {
        var value = MathF.Sin(number * 12.9898f + kind * 78.233f) * 43758.547f;
        return value - MathF.Floor(value);
    }
}
