using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from noon to the evening.
internal sealed partial class DesertCourse
{
    // The king looks for water. His beard is the desert, and a small oasis stands on his crown. It jumps down and runs away.
    private void WearTheOasis(SceneObject page)
    {
        page = page.Part("King", new(0, -0.7f, 0));
        AddDunes(page, -3.4f, 2.6f, paints.Ridge, 3);
        var head = Place(page, -1, -0.8f, 2).Sways(0, step, 8, new(0, 0, 1.5f));
        head.Take(king.Profile(0.7f, paints.Ground, isAwake: true));
        page.Draw(12, paints.Ground, DesertKing.Curves("-2.7,0.6 -3.4,-1.8 -6,-3.6 -11,-3.2 -20,-5.4 | -20,-12 20,-12 "
            + "| 20,-4.6 12,-5.6 7,-4.2 4.4,-4.6 2.8,-2.6 1.6,0.4"));
        AddLines(page, 13, paints.Dune, 0.22f, "-2,-1.6 -3.4,-4.4 -8,-6 -14,-5.6 -20,-7.6", "-1.4,-1.8 -2.4,-5 -5.4,-8 -9,-12",
            "-0.4,-1.6 -0.6,-5 -1.4,-8 -1.2,-12", "0.6,-1.6 1.2,-5 3.2,-8 3.6,-12", "1.6,-1.8 3,-5 7,-7 13,-7.2 20,-6.2");
        Place(page, 20.5f, -4.9f, 13).Floats(0, 8 * step, 1, new(-4, 0, 0), Ease.Linear).Take(DesertCaravan.Row(5, 1.6f, paints.Ridge));
        var palm = Place(page, -1.3f, 5.7f, 14).Steps(new(5, -8.4f, 0), course.Bar(3)).Steps(new(16, -1, 0), course.Bar(4));
        palm.Take(DesertPalm.Running(0.11f, 1, paints, 0, course.Beat, 30));
    }

    // The king walks on his own cape, which covers the ground. The palm tiptoes behind him. When he turns round, it is behind him again.
    private void WalkOnTheCape(SceneObject page)
    {
        const float ground = -2.4f, size = 0.33f;
        var turns = course.Bar(7);
        AddDunes(page, ground, 2.6f, paints.Ridge, 1);
        page.Draw(2, paints.Ground, DesertKing.Curves("-20,-1.7 -12,-2.8 -4,-2.3 4,-2.5 12,-1.9 20,-2.9 | 20,-12 -20,-12"));
        AddLines(page, 3, paints.Dune, 0.26f, "-3,-2.5 -6,-5 -13,-6.4 -20,-6", "-2,-2.6 -3.4,-6.4 -8,-9 -11,-12", "0,-2.6 0.4,-6 -1,-9 -1.4,-12",
            "2,-2.6 3.4,-6 6.4,-8.6 7.4,-12", "3,-2.6 7,-5 13,-6 20,-7.6");
        Place(page, 0.6f, ground, 4).Part("Turns", default).Scales(new(-1, 1, 1), turns).Take(king.Marching(size, paints.Ground, course.Bar(5), step, 8));
        var palm = Place(page, -4.1f, ground - 0.4f, 16).Steps(new(8.2f, 0, 0), turns);
        palm.Take(DesertPalm.Running(0.17f, 1, paints, course.Bar(5), course.Beat, 28));
    }

    // The king pours water over his head, but it is sand. It reaches his eyes.
    private void PourSand(SceneObject page)
    {
        AddDunes(page, -3, 3, paints.Ridge, 2);
        Place(page, 0, -0.6f, 1).Take(king.Pouring(1.95f, paints.Ground, course.Bar(9), course.Bar(9), 9));
        var heap = Place(page, 0, -3.4f, 14).Steps(new(0, 0.75f, 0), course.Bar(9.5), course.Bar(10), course.Bar(11), course.Bar(12));
        heap.Draw(0, paints.Ground, DesertKing.Both("0,0.8 | 1,0.7 3,-0.2 6,-0.6 10,-2 15,-2 21,-3.4 | 21,-20 0,-20"));
    }

    // The path leads between the legs of the king's shadow. The shadow of the palm rises behind him.
    private void StretchTheShadow(SceneObject page)
    {
        page.Draw(0, paints.Ground, Outlines.Box(-20, 20, -12, 12));
        var palm = Place(page, 1, -22, 1).Steps(new(1.7f, 20, 0), course.Bar(14)).Steps(new(1.7f, 0, 0), course.Bar(15)).Steps(new(12, 0, 0), course.Bar(16));
        palm.Take(DesertPalm.Build(9, 1, paints.Shadow));
        page.Part("Walks", new(0, -10, 0)).Sways(course.Bar(13), step, 8, new(0, 0, 1.5f)).Part("Shadow", new(0, 10, 0))
            .Draw(2, paints.Shadow, DesertKing.Both("0,9.4 0.7,7.6 1.9,9 2,7.2 3.4,8.4 2.3,5.6 | 2.3,5.6 2.4,4.2 1.7,2.8 | 3,2.4 8,2.6 13,4 20,3.4 "
                + "| 20,1.2 13,1.6 8,0 4.4,-0.6 | 4.2,-2 5,-6 7.6,-12 | 3.6,-12 2,-7 0,-4.2"));
    }

    // The king creeps towards the player, one hand after the other. His beard drags on the ground.
    private void Creep(SceneObject page)
    {
        page.Draw(0, paints.Ground, DesertKing.Curves("-20,2 -12,3 -4,2.4 4,2.6 12,2 20,3 | 20,-12 -20,-12"));
        var near = page.Part("Near", new(0, 4, 0)).Scales(new(1.12f, 1.12f, 1), course.Bar(18), course.Bar(19), course.Bar(20)).Part("King", new(0, -4, -0.1f));
        near.Take(king.Creeping(course.Bar(17), step, 8));
    }
}
