using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path breaks off at the wrong note, and the red hill catches the line.
internal sealed partial class BeginningCourse
{
    private void CatchTheLine()
    {
        const float width = 27;
        var spot = course.On(course.Phrase(6) - 0.4).Straight.Up(-0.85f);
        var catcher = new SceneObject("Catcher");
        catcher.Part("Comes", default).Comes(Breaks - beat, new(-24, -4, 10), 1.5f * beat, Ease.OutSine)
            .Part("Turns over", default).Unfolds(Breaks - beat / 2, new(0, 0, 160), 1.5f * beat, Ease.OutBack)
            .Take(RedHill.BuildBowl(width));
        course.Put(catcher, spot with { Time = course.Phrase(6) + 0.1 });
    }
}
