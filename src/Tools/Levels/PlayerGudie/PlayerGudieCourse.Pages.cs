using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages, and how drawings are put on them.
internal sealed partial class PlayerGudieCourse
{
    // The pages: the bar in which each one begins, its pictures, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, ShowTheGap, new(-22, 0, 0), 2),
        (6, TryTheCucumber, new(-22, 0, 0), 2),
        (11, TryTheCarrot, new(-26, 0, 0), 2),
        (16, TryTheIcicle, new(-18, 0, 0), 2),
        (21, TryTheFirecracker, new(-24, 0, 0), 2),
        (26, TryTheRocket, new(-26, 0, 0), 2),
        (30, FindTheLine, new(-28, 0, 0), 2.3f),
    ];

    // Adds a picture that the page shows between two times. Its ground has one colour.
    private SceneObject AddPicture(SceneObject page, Material ground, double from, double to = double.MaxValue)
    {
        var picture = page.Part("Picture", default).Shown(from, to);
        AddGround(picture, ground);
        return picture;
    }

    private static void AddGround(SceneObject picture, Material paint) => picture.Draw(0, paint, Outlines.Box(-19, 19, -11, 11));

    // Adds a complete drawing to a place that shows it at a size.
    private void Draw(SceneObject place, float size, Action<CrayonDrawing> add)
    {
        var drawing = new CrayonDrawing(paints, MathF.Abs(size));
        add(drawing);
        place.Take(drawing.Draw());
    }

    // Returns a place for a drawing of another size. A nearer drawing covers the others, but does not look larger.
    private static SceneObject Place(SceneObject page, int near, float size = 1, float x = 0, float y = 0, float turn = 0)
    {
        // The far end of the path lies in front of the nearest drawing.
        var depth = 0.2f + 0.65f * near;
        var shrink = 1 - Pages.Shrink * depth;
        return page.Part("Place", new(0, 0, -depth)).Sized(size * shrink, new(x * shrink, y * shrink, 0), turn);
    }

    // Adds a complete drawing at a place of a page.
    private void Put(SceneObject page, int near, float size, float x, float y, float turn, Action<CrayonDrawing> add) =>
        Draw(Place(page, near, size, x, y, turn), size, add);

    // Adds a face that looks at the player. Without a paint, the skin and the snout have their usual colours.
    private void AddFace(Pose pose, Walrus.Mood mood, Vector2 gaze = default, Material? skin = null, Material? snout = null)
    {
        Draw(pose.At(1), pose.Size, face => walrus.AddFace(face, skin ?? paints.Skin, mood, gaze));
        Draw(pose.At(4), pose.Size, muzzle => walrus.AddMuzzle(muzzle, snout ?? paints.Snout));
    }

    // The place at which a part shows a head: the size of the head, its middle, and its rotation in degrees.
    private sealed record Pose(SceneObject Part, float Size, Vector2 Middle, float Turn = 0)
    {
        // Returns a place for a drawing of the head. A nearer drawing covers the others.
        public SceneObject At(int near) => Place(Part, near, Size, Middle.X, Middle.Y, Turn);

        // Returns the place of the missing tusk, between the face and the muzzle.
        public SceneObject Gap(float lean = 0) => At(2).Part("Gap", new(1.9f, -2, 0), new(0, 0, lean));

        // Returns the place of the missing tusk of a walrus that is seen from the side.
        public SceneObject SideGap() => At(2).Part("Gap", new(Walrus.SideGap, 0));
    }
}
