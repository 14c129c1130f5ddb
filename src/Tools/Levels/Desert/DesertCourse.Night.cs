using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from the night to the next noon.
internal sealed partial class DesertCourse
{
    // The dunes are the blanket of the sleeping king. The palm climbs on his nose.
    private void Sleep(SceneObject page)
    {
        AddBed(page, isAwake: false);
        Place(page, -7, 1.6f, 20).Steps(new(2.8f, 1, 0), course.Bar(21.3)).Steps(new(3.2f, 2.2f, 0), course.Bar(23))
            .Take(DesertPalm.Running(0.14f, 1, paints, course.Bar(21), step, 8));
    }

    // The king is awake. The palm on his nose jumps off and runs away.
    private void WakeUp(SceneObject page)
    {
        var bed = page.Sized(1.5f, new(1.4f, -3.2f, 0));
        AddBed(bed, isAwake: true);
        Place(bed, -1, 5, 20).Steps(new(3, 1.2f, 0), course.Bar(28.5)).Take(DesertPalm.Running(0.1f, 1, paints, course.Bar(28), course.Beat, 8));
    }

    // Adds the king on his back below a striped blanket, which breathes.
    private void AddBed(SceneObject page, bool isAwake)
    {
        page.Part("Head", new(1.2f, 2.5f, -0.1f), new(0, 0, 90)).Take(king.Profile(0.62f, paints.Robe, isAwake));
        var blanket = page.Part("Blanket", new(0, -12, -0.5f)).Swells(course.Bar(isAwake ? 27 : 21), step, 8, new(1, 1.03f, 1)).Part("Cloth", new(0, 12, 0));
        blanket.Draw(0, paints.Ground, DesertKing.Curves("-20,-0.6 -13,0.6 -8,0 -3,0.8 0,0.7 1.6,2 | 1.6,3.4 3,5.2 6,6.2 10,4.6 13,4.8 "
            + "| 14.6,7.6 15.6,7.6 17,4 20,2 | 20,-12 -20,-12"));
        AddLines(blanket, 1, paints.Shadow, 0.7f, "-20,-3 -13,-1.4 -8,-2.4 -3,-1.6 2,0 6,2.6 10,1.6 14,2.2 20,-1");
        AddLines(blanket, 1, paints.Gold, 0.3f, "-20,-4.4 -13,-2.8 -8,-3.8 -3,-3 2,-1.6 6,0.8 10,0 14,0.6 20,-2.6");
        AddLines(blanket, 1, paints.Shadow, 0.7f, "-20,-8 -13,-6.4 -8,-7.4 -3,-6.8 2,-5.6 6,-3.6 10,-4.2 14,-3.6 20,-6.6");
    }

    // The king dreams that he drinks a lake through a straw. The water sinks, and the palm in it has legs.
    private void DrinkTheLake(SceneObject page)
    {
        AddDunes(page, 1, 2, paints.Ridge, 4);
        page.Draw(2, paints.Ground, Outlines.Box(-20, 20, -12, 1.4f));
        page.Draw(28, paints.Robe, DesertKing.Curves("-20,5 -12,6 -7,4.6 -4.6,3 -2.4,0.8 -2.2,-1 -4,-3 | -8,-3.8 -20,-4.4"));
        Place(page, -2.6f, 2.7f, 30).Part("Drinks", default, new(0, 0, -24)).Floats(course.Bar(25), step / 2, 12, new(0, -0.4f, 0))
            .Take(king.Profile(0.6f, paints.Robe, isAwake: false));
        Place(page, 3.6f, -8.6f, 4).Take(DesertPalm.Running(0.34f, 2.4f, paints, course.Bar(25), course.Beat, 21));
        AddLines(page, 26, paints.Tongue, 0.5f, "-0.4,3.4 0.8,3.7 1.4,2 1.2,-1 0.6,-9");
        var lake = Place(page, 0, 1.2f, 22).Steps(new(0, -1.5f, 0), course.Bar(25), course.Bar(25.5), course.Bar(26), course.Bar(26.5), course.Bar(27));
        lake.Draw(0, paints.Lake, Outlines.Box(-20, 20, -14, 0));
    }

    // The king runs after the palm.
    private void ChaseThePalm(SceneObject page)
    {
        const float ground = -3.4f;
        AddDunes(page, -2, 2, paints.Dune, 5);
        page.Draw(1, paints.Ground, DesertKing.Curves("-20,-1.4 -10,-2 0,-1.6 10,-2.2 20,-1.4 | 20,-12 -20,-12"));
        var runner = Place(page, -1, ground - 0.2f, 3).Floats(course.Bar(29), course.Beat, 14, new(0, 0.7f, 0));
        TakeWithShadow(runner, (look, _) => look.Running(0.33f, course.Bar(29), course.Beat, 14));
        Place(page, 4, ground, 18).Floats(course.Bar(29), course.Beat, 14, new(0, 0.9f, 0))
            .Take(DesertPalm.Running(0.15f, 1, paints, course.Bar(29), course.Beat, 14));
    }

    // The path leads between the legs of the palm. The king is far behind.
    private void RunBetweenTheLegs(SceneObject page)
    {
        AddDunes(page, 0.6f, 2, paints.Dune, 6);
        page.Draw(1, paints.Ground, DesertKing.Curves("-20,1 -10,0.6 0,1.2 10,0.4 20,1 | 20,-12 -20,-12"));
        Place(page, -4, 0.6f, 3).Steps(new(0.5f, -0.4f, 0), course.Bar(32), course.Bar(33)).Floats(course.Bar(31), course.Beat, 21, new(0, 0.3f, 0))
            .Take(king.Running(0.13f, course.Bar(31), course.Beat, 21));
        Place(page, 0.6f, -9.6f, 18).Floats(course.Bar(31), course.Beat, 21, new(0, 0.6f, 0))
            .Take(DesertPalm.Running(0.37f, 3, paints, course.Bar(31), course.Beat, 21));
    }

    // The palm is gone, and the king is stuck in the sand. His robe covers the ground.
    private void DiveIntoTheSand(SceneObject page)
    {
        AddDunes(page, -4, 3, paints.Ridge, 7);
        Place(page, 0, -3, 2).Comes(course.Bar(34), new(0, 20, 0), 0.2f, Ease.InQuad).Take(king.Diving(0.87f, course.Bar(34), course.Beat, 7));
        page.Draw(12, paints.Ground, DesertKing.Both("0,-0.6 | 2.4,-0.8 4.4,-2.4 8,-4 14,-4.8 20,-7 | 20,-12 0,-12"));
        AddLines(page, 13, paints.Gold, 0.4f, "-20,-7.6 -14,-5.4 -8,-4.8 -5,-6 -2,-5 0,-6 2,-5 5,-6 8,-4.8 14,-5.4 20,-7.6");
    }

    // The path runs on the king's tongue, which grows until it is the ground. A vulture lands on his crown. It is thirsty, too.
    private void PutOutTheTongue(SceneObject page)
    {
        AddDunes(page, -4, 3, paints.Ridge, 8);
        page.Draw(1, paints.Robe, DesertKing.Both("0,1 | 3,0.6 5,-0.8 8,-3 14,-5 20,-9 | 20,-12 0,-12"));
        Place(page, 0, -0.3f, 2).Take(king.Front(1.1f, course.Bar(35)));
        page.Part("Tongue", new(0, 0.2f, -0.5f)).Flows(course.Bar(35), 2 * step, isUpwards: true, Ease.OutCubic)
            .Draw(0, paints.Ground, DesertKing.Both("0,0 | 0.6,-0.1 0.8,-1 1.6,-3 4,-5.4 7,-8 8,-13 | 0,-13"));
        var lands = course.Bar(37);
        Place(page, 3.2f, -6.4f, 24).Rises(course.Bar(38.5), new(18, 2, 0), 2 * course.Beat).Steps(new(-20, 0, 0), course.Bar(40.5))
            .Take(DesertPalm.Running(0.17f, 1, paints, course.Bar(38.5), course.Beat, 18));
        var vulture = Place(page, 0, 4.6f, 20).Comes(course.Bar(36), new(12, 4, 0), 7 * course.Beat, Ease.OutCubic);
        vulture.Take(DesertVulture.Build(0.36f, paints.Shadow, paints.Tongue, lands));
    }
}
