using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the first day. The oasis is where the king does not look, or where he does not reach it.
internal sealed partial class DesertCourse
{
    private const string Drop = "0,1.1 0.42,0 0,-0.46 -0.42,0 0,1.1";

    private static readonly string drop = DesertKing.Curves(Drop);

    // The oasis stands on the king's nose, and a drop hangs over his tongue. The oasis jumps down and runs away.
    private void WaitForTheDrop(SceneObject page)
    {
        var leaps = course.Bar(3);
        AddSand(page, -1.6f);
        AddCoat(page);
        Place(page, -2.3f, -0.7f, 12).Ticks(leaps, Quick, 1, new(0, 0, -7), Ease.OutCubic).Take(king.Profile(0.78f));
        AddTongue(page, 22, "-1.4,0.8,0.9 -0.5,0.9,1.2 0.5,0.3,1.3 0.7,-1.1,1.2 0.2,-3.3,1");
        var waits = page.Shown(0, leaps);
        Place(waits, 1.2f, 2.4f, 28).Sized(-1).Take(palm.Oasis(0.17f, 0.8f));
        AddDrop(Place(waits, 2.4f, 1.8f, 28).Floats(0, 3.5f * course.Beat, 4, new(0, -0.6f, 0)));
        Place(page.Shown(leaps), 3.2f, -1.8f, 16).Take(palm.Oasis(0.26f));
    }

    // The oasis walks over the king's moustache, and his eyes follow it.
    private void PassTheEyes(SceneObject page)
    {
        var turns = course.Bar(6 + Fifth);
        AddMountain(page, 2, "3.2,4.4 5.4,2.2 11,0.6 20,-1");
        face.DrawThirsty(Place(page.Shown(0, turns), 0, 0.2f, 8).Sized(0.87f), -1, winks: true);
        face.DrawThirsty(Place(page.Shown(turns), 0, 0.2f, 8).Sized(0.87f), 1, winks: true);
        Place(page, -3, 0.7f, 20).Steps(new(0.6f, 0.3f, 0), course.Bar(5 + Fifth)).Steps(new(4.4f, 0, 0), turns).Steps(new(0.8f, -0.3f, 0), course.Bar(8))
            .Take(palm.Oasis(0.17f));
    }

    // The king looks for the oasis at the horizon, and then on this side. It stands on his crown.
    private void SearchTheHorizon(SceneObject page)
    {
        var turns = course.Bar(11 + Fifth);
        page.Draw(1, paints.Dune, Outlines.Box(-20, 20, -12, 1.2f));
        AddMountain(page, 4, "1.4,0.8 4,-0.4 9,-1.6 20,-3");
        Place(page.Shown(0, turns), 0, -1.8f, 10).Take(king.Back(0.64f));
        face.DrawThirsty(Place(page.Shown(turns), 0, -0.8f, 10).Sized(0.5f), -1);
        Place(page, 0.2f, 3.9f, 8).Floats(0, course.Beat, -1, new(0, 0.25f, 0)).Take(palm.Oasis(0.15f));
    }

    // The king walks through the desert. The oasis rides on his beard.
    private void RideOnTheBeard(SceneObject page)
    {
        AddSand(page, -0.6f);
        Place(page, 2.9f, -3, 12).Take(king.Walking(0.35f, course.Beat));
        beard.Lock(page, 10, 4, "2.6,3.6,0.8 0.8,0.8,2.2 -1.4,-1.4,2.6 -4.4,-1.5,2.7 -8,-0.8,3 -14,-1.8,3.2 -21,-0.8,3.4");
        Place(page, -2.3f, -0.4f, 8).Floats(0, course.Beat, -1, new(0, 0.4f, 0)).Take(palm.Oasis(0.22f, 0.8f));
    }

    // The oasis stands behind the king. He turns round, and it is behind him again.
    private void StandBehindHim(SceneObject page)
    {
        var turns = course.Bar(18 + Fifth);
        AddKingBefore(page.Shown(0, turns));
        AddKingBefore(page.Shown(turns).Sized(-1));
    }

    private void AddKingBefore(SceneObject page)
    {
        AddSand(page, -1.6f);
        AddCoat(page, 0, 4);
        Place(page, 1.6f, -1, 12).Take(king.Profile(0.7f));
        Place(page, -2.5f, 1.3f, 3).Floats(0, course.Beat, -1, new(0, 0.4f, 0)).Take(palm.Oasis(0.19f));
    }

    private void AddDrop(SceneObject place, float size = 1.4f) => place.Sized(size).Draw(0, paints.Lake, drop);
}
