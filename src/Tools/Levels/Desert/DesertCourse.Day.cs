using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the first day.
internal sealed partial class DesertCourse
{
    // The king looks for water. A small oasis stands on his crown. It jumps down and runs away.
    private void WearTheOasis(SceneObject page)
    {
        AddSand(page, -1.8f, 3);
        var body = page.Part("King", new(0, -12, 0)).Sways(0, step, 8, new(0, 0, 0.8f)).Part("Body", new(0, 12, 0));
        Place(body, -1, -0.8f, 4).Take(king.Profile(0.72f, isAwake: true));
        body.Draw(12, paints.Beard, DesertKing.Curves("-2.8,0.6 -4,-0.6 -4.9,-2 -5.2,-3.4 | -4,-2.6 | -3,-4 | -1.9,-2.8 | -0.8,-4.3 | 0.4,-2.9 | 1.6,-4.2 | "
            + "2.6,-2.7 | 4.2,-3.6 | 3.8,-1.8 2.8,-0.2 1.4,1.2"));
        AddLines(body, 13, paints.Strand, 0.17f, "-2.3,0 -3.5,-1.4 -4.1,-2.4", "-1.4,-0.2 -2.4,-1.8 -2.9,-3.2", "-0.5,-0.3 -0.7,-2 -0.8,-3.6",
            "0.4,-0.2 1.2,-1.8 1.5,-3.4", "1.2,0.3 2.4,-1.2 3,-2.4");
        var palm = Place(page, -1.1f, 5.7f, 14).Steps(new(5.3f, -8, 0), course.Bar(3)).Steps(new(16, 0, 0), course.Bar(4.4));
        palm.Take(DesertPalm.Running(0.1f, 1, paints, 0, course.Beat, 30));
    }

    // The king marches through the desert. The palm tiptoes behind him. When he turns round, it is behind him again.
    private void WalkBeforeThePalm(SceneObject page)
    {
        const float ground = -2.7f;
        var turns = course.Bar(7);
        AddSand(page, -1.4f, 1);
        AddTail(page, 3, "0.4,0.6 0.4,-1.2 0.2,-2.2 0,-2.6", 1.6f);
        Place(page, 0.4f, ground, 12).Part("Turns", default).Scales(new(-1, 1, 1), turns).Take(king.Walking(0.4f, course.Bar(5), step, 8));
        var palm = Place(page, -3.9f, ground - 0.3f, 16).Steps(new(7.9f, 0, 0), turns);
        palm.Take(DesertPalm.Running(0.19f, 1, paints, course.Bar(5), course.Beat, 28));
    }

    // The palm hides behind the king's beard, and appears where he does not look. When he ducks, it stands on his crown.
    private void HideInTheBeard(SceneObject page)
    {
        double[] hops = [course.Bar(10), course.Bar(11), course.Bar(12)];
        AddSand(page, -0.8f, 2);
        Place(page, 0, 1.4f, 8).Steps(new(0, -1.7f, 0), hops[^1]).Take(king.Front(1.42f, hops));
        foreach (var (i, side) in new[] { 1, -1, 1 }.Index())
            Place(page, 4 * side, 1.4f, 7).Shown(i == 0 ? 0 : hops[i - 1], hops[i])
                .Part("Peeps", default).Rises(course.Bar(9 + i), new(0, -4, 0), 0.2f).Part("Lean", default, new(0, 0, -8 * side))
                .Take(DesertPalm.Running(0.2f, 1, paints, course.Bar(9), course.Beat, 28));
        Place(page, 0, 5.2f, 20).Shown(hops[^1]).Take(DesertPalm.Running(0.105f, 1, paints, hops[^1], course.Beat, 7));
        page.Draw(16, paints.Beard, DesertKing.Both("0,1.2 | 1.5,1.5 | 1.7,2.9 | 3.4,2.9 5,1.9 6.4,-0.2 6.9,-2.6 | 5.8,-1.6 | 5.2,-3.4 | 4.1,-2.2 | "
            + "3.2,-3.9 | 2.1,-2.6 | 1.1,-4.3 | 0,-2.8"));
        foreach (var side in Pages.Sides)
            page.Sized(side).Draw(17, paints.Strand, Ink.Stroke(Ink.Round(new(2.2f, 2.4f, 0.2f), new(4.2f, 1, 0.2f), new(5.1f, -1.6f, 0.2f))));
        AddLines(page, 17, paints.Strand, 0.2f, "-1.3,0.8 -2.4,-0.4 -3,-2", "-0.5,0.4 -0.9,-1 -1,-2.2", "0.5,0.4 0.9,-1 1,-2.2", "1.3,0.8 2.4,-0.4 3,-2");
    }

    // The king's beard hangs down from a dune. The palm slides down on it.
    private void SlideOnTheBeard(SceneObject page)
    {
        AddSand(page, -1, 5);
        page.Draw(4, paints.Ground, DesertKing.Curves("-20,-2 -12,0 -7,3.4 -3.4,4.8 | 0,3.6 2.8,2.4 6,0 12,-1.6 20,-2 | 20,-12 -20,-12"));
        page.Draw(5, paints.Dune, DesertKing.Curves("-3.4,4.8 0,3.6 2.8,2.4 6,0 12,-1.6 20,-2 | 20,-12 6,-12 | 5,-8 6.4,-4 3.6,-0.6 0.4,1.2 -3.4,4.8"));
        Place(page, -3.2f, 4.6f, 3).Sways(course.Bar(13), step, 8, new(0, 0, 3)).Take(king.Profile(0.42f, isAwake: true));
        AddTail(page, 10, "-3,5.2 -1.4,4.7 1.6,4.5 3.5,3.8 3.9,2.4 2.6,1.4 -0.4,1 -2.8,0.4 -3.5,-0.9 -2.2,-2.2 0,-2.6", 1.4f);
        var palm = Place(page, 0, 4.3f, 16).Steps(new(3.4f, -1.4f, 0), course.Bar(14)).Steps(new(-5.4f, -2.2f, 0), course.Bar(15))
            .Steps(new(-16, -2, 0), course.Bar(16.3));
        palm.Take(DesertPalm.Running(0.135f, 1, paints, course.Bar(13), course.Beat, 28));
    }

    // The king catches the palm with his beard. The palm runs on and drags him along.
    private void ThrowTheBeard(SceneObject page)
    {
        const float ground = -2.6f;
        var pulls = course.Bar(19);
        AddSand(page, ground + 1.4f, 8);
        var stands = page.Shown(0, pulls);
        AddTail(stands, 4, "-2.7,0.6 -2.6,-1.6 -1.4,-2.6 0,-2.6");
        Place(stands, -2.7f, ground, 12).Take(king.Walking(0.3f, course.Bar(17), step, 4, 8));
        Place(stands, 3.4f, ground - 0.6f, 14).Take(DesertPalm.Running(0.25f, 1, paints, course.Bar(17), course.Beat, 14));
        AddLock(stands, 22, "-2.3,3 -1,3.1 0.2,4.4 1.5,5.5 2.8,4.9 3.1,3.4 3.2,2.4 3.9,1.9 4.6,2.1 4.9,2.7", 0.7f);
        AddLock(stands, 10, "3.2,2.4 3.4,3.1 4.1,3.4 4.7,3.2 4.9,2.7", 0.7f);
        var runs = page.Shown(pulls);
        AddTail(runs, 4, "-3.6,2.4 -3.4,0.4 -1.6,-0.8 0.6,-1.6 0,-2.6", 1.1f);
        Place(runs, -5.2f, 2.4f, 6).Floats(pulls, course.Beat, 14, new(0, 0.5f, 0)).Part("Flies", default, new(0, 0, -84))
            .Take(king.Walking(0.25f, pulls, course.Beat, 14, 30));
        Place(runs, 4, ground, 14).Floats(pulls, course.Beat, 14, new(0, 0.4f, 0)).Take(DesertPalm.Running(0.23f, 1, paints, pulls, course.Beat, 14));
        AddLock(runs, 22, "0.1,2.2 1.4,1.2 3,0.8 4.2,0.7 5,1 5.2,1.6", 0.7f);
        AddLock(runs, 10, "3.6,1 3.8,1.8 4.5,2.1 5.1,1.9 5.2,1.4", 0.7f);
    }
}
