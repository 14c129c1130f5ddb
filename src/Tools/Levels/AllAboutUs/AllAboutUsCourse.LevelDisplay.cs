/*
 * Builds a column of nine boxes on its own canvas, hands them to the colour script in two groups,
 * and registers one animation with Touches that changes the height of the whole column rather than
 * of single lights.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A small level meter at the left edge of the screen. It has the colours of the phrase, and each tap makes it jump.
internal sealed partial class AllAboutUsCourse
{
    private void ShowTheLevel()
    {
        const float width = 34, height = 16, step = 24, rest = 0.3f;
        const int lights = 9;
        var canvas = SceneObject.Rect("Level display", course.Root);
        canvas.Add<Canvas>();
        var place = canvas.AddNode("Place");
        place.RectTransform.At(new(0, 0.33f), 44, 0);
        var play = place.AddNode("Play");
        var column = play.AddNode("Lights");
        Image[] images = [.. Enumerable.Range(0, lights).Select(light => AddLight(light))];
        // The order of the images follows their offset: light 0 sits at 0 and light 8 at 192, so
        // lights 0 to 5 take SHADOW and 6 to 8 take HEAD.
        place.Add<SetLevelColorScript>(colors => colors.toColor =
        [
            new() { colorType = ColorType.SHADOW, images = [.. images.Take(lights - 3)] },
            new() { colorType = ColorType.HEAD, images = [.. images.Skip(lights - 3)] },
        ]);
        // Equals the first and last key of the animation below, so the column keeps its height
        // between plays without a jump.
        column.Transform.LocalScale = new(1, rest, 1);
        play.Waits(0.5f, ("Lights", "LocalScale.Y", [(0, rest), (0.06f, 1), (0.5f, rest)]));
        Touches.PlayInTurn(course, [play]);

        Image AddLight(int light)
        {
            var box = column.AddBox("Light", Color.White).Sized(width, height).At(UiKit.Middle, 0, light * step);
            box.TakesTouches = false;
            return box;
        }
    }
}
