using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Short words for putting pieces of scenery together.</summary>
internal static class Parts
{
    private const float SheetThickness = 0.08f;

    // From the axes of a flat prism to a triangle that stands with its tip up.
    private static readonly Quaternion Upright = new(0.5f, 0.5f, 0.5f, 0.5f);

    /// <summary>A flat triangle that grows upwards from its place: from its tip, or with the tip out.</summary>
    public static SceneObject Wedge(this SceneObject parent, float length, float width, Material material, bool isTipOut = false)
    {
        var sheet = parent.Solid("Prism 3", new(0, length * (isTipOut ? 1 / 3f : 2 / 3f), 0), new(length / 0.75f, SheetThickness, width / 0.866f), material);
        sheet.Transform.LocalRotation = isTipOut ? Upright : Maths.FromEuler(new(180, 0, 0)) * Upright;
        return sheet;
    }

    /// <summary>A flat shape that stands on its place and looks towards the player. Its outline is "x,y x,y ..." and grows by width and height.</summary>
    public static SceneObject Board(this SceneObject piece, string outline, Vector3 place, float width, float height, float depth, Material material) =>
        piece.Solid("Plate " + outline, place, new(width, depth, height), material, new(-90, 0, 0));

    /// <summary>The same shape flat on the ground, so large and thick; its outline grows ahead.</summary>
    public static SceneObject Sheet(this SceneObject piece, string outline, Vector3 place, float size, float thickness, Material material) =>
        piece.Solid("Plate " + outline, place + new Vector3(0, thickness / 2, 0), new(size, thickness, size), material);

    /// <summary>The shadow of something so broad and high on its ground, away from the light.</summary>
    public static SceneObject Casts(this SceneObject piece, float width, float height, Material shadow)
    {
        piece.Solid("Cylinder 12", new(-0.16f * height, 0.05f, 0.24f * height), new(width, 0.01f, width + 0.5f * height), shadow, new(0, -34, 0));
        return piece;
    }

    /// <summary>Soft light around something, as broad as its size. A tilt of 90 lays it on the ground, one of 45 turns it towards the eye.</summary>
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

    /// <summary>Foam with its crest on one side, so long and broad. It lies on the ground unless it is turned.</summary>
    public static SceneObject Surf(this SceneObject piece, Vector3 place, float length, float width, Material foam, float yaw = 0) =>
        piece.Lay("Surf", place, length, width, foam, yaw);

    /// <summary>The sound on a tape that lies so long and broad.</summary>
    public static SceneObject Print(this SceneObject piece, Vector3 place, float length, float width, Material ink) =>
        piece.Lay("Tape", place, length, width, ink, 0);

    private static SceneObject Lay(this SceneObject piece, string name, Vector3 place, float length, float width, Material paint, float yaw)
    {
        var sprite = Resources.Load<Sprite>("pictures/" + name.ToLowerInvariant())!;
        var picture = piece.Part(name, place, new(90, yaw, 0));
        picture.Transform.LocalScale = new(length * 100 / sprite.Size.X, width * 100 / sprite.Size.Y, 1);
        picture.Add<SpriteRenderer>(shown => (shown.Sprite, shown.SharedMaterial) = (sprite, paint));
        return picture;
    }

    /// <summary>Hangs what is on a part directly on the piece, and leaves the part out: a world of fewer objects is there sooner.</summary>
    public static void Dissolve(this SceneObject part)
    {
        foreach (var child in part.Children.ToArray()) child.SetParent(part.Parent);
        part.DestroyNow();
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
