using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Short methods for putting pieces of scenery together.</summary>
internal static class Parts
{
    private const float SheetThickness = 0.08f;

    // Rotates a flat prism into an upright triangle with its tip up.
    private static readonly Quaternion Upright = new(0.5f, 0.5f, 0.5f, 0.5f);

    /// <summary>Adds a flat triangle that extends upwards from the parent's origin. Its tip is at the bottom, or at the top if `isTipOut` is true.</summary>
    public static SceneObject Wedge(this SceneObject parent, float length, float width, Material material, bool isTipOut = false)
    {
        var sheet = parent.Solid("Prism 3", new(0, length * (isTipOut ? 1 / 3f : 2 / 3f), 0), new(length / 0.75f, SheetThickness, width / 0.866f), material);
        sheet.Transform.LocalRotation = isTipOut ? Upright : Maths.FromEuler(new(180, 0, 0)) * Upright;
        return sheet;
    }

    /// <summary>
    /// Adds an upright flat shape with its front at -z. Its outline "x,y x,y ..." is scaled by width and height.
    /// </summary>
    public static SceneObject Board(this SceneObject piece, string outline, Vector3 place, float width, float height, float depth, Material material) =>
        piece.Solid("Plate " + outline, place, new(width, depth, height), material, new(-90, 0, 0));

    /// <summary>Adds a flat shape that faces the player. Unlike a board, it has no back and no sides, so it is drawn faster.</summary>
    public static SceneObject Face(this SceneObject part, string outline, Vector3 place, float width, float height, Material paint) =>
        part.Solid("Sheet " + outline, place, new(width, 1, height), paint, new(-90, 0, 0));

    /// <summary>Adds a flat shape that lies at `place`, scaled by `size` and `thickness` thick. The y axis of its outline points to +z.</summary>
    public static SceneObject Sheet(this SceneObject piece, string outline, Vector3 place, float size, float thickness, Material material) =>
        piece.Solid("Plate " + outline, place + new Vector3(0, thickness / 2, 0), new(size, thickness, size), material);

    /// <summary>Adds a flat shadow on the ground, away from the light, for an object of this width and height.</summary>
    public static SceneObject Casts(this SceneObject piece, float width, float height, Material shadow)
    {
        piece.Solid("Cylinder 12", new(-0.16f * height, 0.05f, 0.24f * height), new(width, 0.01f, width + 0.5f * height), shadow, new(0, -34, 0));
        return piece;
    }

    /// <summary>Adds a soft glow, `size` units wide. With a tilt of 90 degrees the glow lies flat, with 45 degrees it faces the default camera.</summary>
    public static SceneObject Glow(this SceneObject piece, Vector3 place, float size, Material material, Color? light = null, float tilt = 45)
    {
        var sprite = Resources.Load<Sprite>("pictures/glow")!;
        var glow = piece.Part("Glow", place, new(tilt, 0, 0));
        glow.Transform.LocalScale = new(size * 100 / sprite.Size.X);
        glow.Add<SpriteRenderer>(picture =>
        {
            picture.Sprite = sprite;
            picture.Color = light ?? Color.White;
            picture.SharedMaterial = material;
        });
        return glow;
    }

    /// <summary>Adds a flat strip of foam with its crest on one side, `length` by `width` units.</summary>
    public static SceneObject Surf(this SceneObject piece, Vector3 place, float length, float width, Material foam, float yaw = 0) =>
        piece.Lay("Surf", place, length, width, foam, yaw);

    /// <summary>Adds a flat strip with a drawn waveform, `length` by `width` units.</summary>
    public static SceneObject Print(this SceneObject piece, Vector3 place, float length, float width, Material ink, float yaw = 0) =>
        piece.Lay("Tape", place, length, width, ink, yaw);

    private static SceneObject Lay(this SceneObject piece, string name, Vector3 place, float length, float width, Material paint, float yaw)
    {
        var sprite = Resources.Load<Sprite>("pictures/" + name.ToLowerInvariant())!;
        var picture = piece.Part(name, place, new(90, yaw, 0));
        picture.Transform.LocalScale = new(length * 100 / sprite.Size.X, width * 100 / sprite.Size.Y, 1);
        picture.Add<SpriteRenderer>(shown => (shown.Sprite, shown.SharedMaterial) = (sprite, paint));
        return picture;
    }

    /// <summary>Moves the children of a part to its parent and removes the part. A level with fewer objects loads faster.</summary>
    public static void Dissolve(this SceneObject part)
    {
        foreach (var child in part.Children.ToArray()) child.SetParent(part.Parent);
        part.DestroyNow();
    }

    /// <summary>Puts a new parent between a part and its parent, for a motion of its own. The new parent has the position of the part.</summary>
    public static SceneObject Held(this SceneObject part, string name)
    {
        var holder = part.Parent!.Part(name, part.Transform.LocalPosition);
        part.Transform.LocalPosition = default;
        return holder.Take(part);
    }

    /// <summary>Makes a whole piece a child of a part. Returns the part.</summary>
    public static SceneObject Take(this SceneObject part, SceneObject piece)
    {
        piece.SetParent(part, keepWorldPose: false);
        return part;
    }

    /// <summary>Returns a pseudo-random value from 0 to 1 that depends only on `number` and `kind`.</summary>
    public static float Any(int number, int kind)
    {
        var value = MathF.Sin(number * 12.9898f + kind * 78.233f) * 43758.547f;
        return value - MathF.Floor(value);
    }
}
