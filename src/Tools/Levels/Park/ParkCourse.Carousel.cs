using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig on the carousel, and its way to the puddle.
internal sealed partial class ParkCourse
{
    // The usual height of the mud.
    private const float Surface = -1.2f;

    private static readonly Vector3[][] Dangling =
        [[new(2.2f, -1.4f, 1.9f), new(2.5f, -3.4f, 1.3f), new(2.3f, -4.8f, 0.9f)], [new(1.2f, -3, 1.5f), new(1.1f, -4.2f, 1.2f), new(0.9f, -5.2f, 0.9f)]];

    private static readonly Vector3[] HindLeg = [new(2.6f, -2, 2.6f), new(3, -4, 1.4f), new(2.8f, -5, 0.9f)];

    private void RideTheCarousel(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddRoof(page);
        fair.AddSwans(page, 0.8f);
        var high = Scene(page, 1, 2.5f);
        pole.Add(high, 2, false, new(-1, Surface - 0.4f), new(-1, 4), new(-1, 12));
        pig.AddSide(high.Sized(0.76f, new(-1, 4.2f, -0.4f)), ParkPig.Leaping, PigLook.Longing, new(0.5f, -0.8f), -14);
        var low = Scene(page, 2.5f);
        pole.Add(low, 2, false, new(0, Surface - 0.4f), new(0, 4), new(0, 12));
        pig.AddFront(low.Sized(0.9f, new(0, 4.3f, -0.4f)), Dangling, new(0, 1.1f), PigLook.Longing, new(0, -1));
    }

    private void NearlyTouchTheMud(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddFlowers(page, Surface);
        pig.AddHead(Scene(page, 4).Sized(-1.7f, new(0.8f, 7.5f, -0.4f), 62), PigLook.Longing, new(0.9f, -0.3f), 50);
        mud.AddBubble(page.Part("Bubble", new(-3.1f, Surface + 0.1f, 0)), 2, 0.9f);
    }

    private void RiseAgain(SceneObject page)
    {
        mud.Add(page, Surface - 0.6f);
        fair.AddRoof(page);
        fair.AddSwans(page, -0.8f);
        var up = Scene(page, 5, 7);
        pole.Add(up, 2, false, new(0, Surface - 1), new(0, 4), new(0, 11));
        pig.AddBack(up.Sized(0.95f, new(0, 5.2f, -0.4f)), HindLeg);
        var reach = Scene(page, 7);
        pole.Add(reach, 2, false, new(-1, Surface - 1), new(-1, 4), new(-1, 11));
        var stretched = reach.Sized(0.76f, new(-1, 4.9f, -0.4f));
        pig.AddSide(stretched, ParkPig.Leaping, PigLook.Wide, new(0.3f, -1), -8);
        pig.AddTongue(stretched, 12, new(5.1f, 0.1f, 0.7f), new(5.5f, -2, 0.9f), new(5, -4.6f, 1), new(5.5f, -6.6f, 1.2f));
    }

    private void HopOnThePole(SceneObject page)
    {
        AddMeadow(page);
        mud.AddPuddle(page.Shown(0, course.Bar(10)).Part("Puddle", new(3.5f, Surface - 1.3f, 0)), 1, 3.6f, 1.2f);
        mud.AddPuddle(page.Shown(course.Bar(10)).Part("Puddle", new(0.4f, Surface - 1.7f, 0)), 1, 9.4f, 2.4f);
        Hop(9, 10, new(-0.7f, 5.2f), -14, ParkPig.Leaping);
        Hop(10, 12, new(-0.6f, 5.5f), 10, ParkPig.Hanging);

        void Hop(double from, double to, Vector2 place, float turn, Vector3[][] legs)
        {
            var hop = Scene(page, from, to).Sized(0.7f, new(place, -0.4f), turn);
            pole.AddLoose(hop);
            pig.AddSide(hop.Part("Pig", new(0, 0, -0.2f)), legs, PigLook.Longing, new(0.9f, -0.4f));
        }
    }

    private void LandInThePuddle(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddFlowers(page, Surface);
        var scene = Scene(page, 11.5f);
        mud.AddSplash(scene.Part("Splash", new(0, Surface - 0.6f, 0)), 2, (12, 6.6f), (32, 6.4f), (54, 4.8f), (126, 4.8f), (148, 6.4f), (168, 6.6f), (270, 3));
        pole.Add(scene, 3, true, new(0, Surface - 1), new(0, 4), new(0, 9.2f));
        mud.AddFoot(scene.Part("Foot", new(0, Surface - 1, 0)), 5);
        pig.AddFront(scene.Sized(0.8f, new(0, 5, -0.4f)), Dangling, new(0, 0.8f), PigLook.Wide, new(0, -1));
    }
}
