using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The tub, and the night.
internal sealed partial class ParkCourse
{
    private void DiveIntoTheSoap(SceneObject page)
    {
        AddMeadow(page);
        soap.AddBubbles(page);
        mud.AddPuddle(page.Part("Puddle", new(3.7f, Surface - 2.4f, 0)), 1, 3.4f, 1.2f);
        soap.AddTub(page.Part("Tub", new(1.6f, 1.4f, 0)), 2, 6.6f, 3);
        soap.AddFoam(page.Part("Foam", new(1.6f, 1.4f, 0)), 4, 6.6f);
        var dive = Scene(page, 28.5f).Sized(0.62f, new(-0.9f, 6.1f, -0.4f), -64);
        pole.AddLoose(dive, isMuddy: true);
        pig.AddSide(dive.Part("Pig", new(0, 0, -0.2f)), PigLegs.Leaping, PigLook.Wide, new(0.9f, -0.2f), 10);
    }

    private void SitInTheSoap(SceneObject page)
    {
        AddMeadow(page);
        soap.AddBubbles(page);
        var scene = Scene(page, 30);
        soap.AddTub(scene.Part("Tub", new(0, 1.3f, 0)), 2, 10, 3.2f);
        pig.AddFace(scene.Sized(0.96f, new(0, 4, -0.4f)), PigLook.Sour, new(0, -0.1f), -62);
        var near = Before(scene);
        soap.AddWig(near.Part("Wig", new(0, 6.7f, 0)), 4);
        soap.AddFoam(near.Part("Foam", new(0, 1.2f, 0)), 4, 10);
    }

    // The pole has pierced the tub, and the water makes new mud.
    private void ShineMoreThanEver(SceneObject page)
    {
        AddMeadow(page);
        soap.AddBubbles(page);
        var scene = Scene(page, 31.5f);
        mud.AddPuddle(page.Part("Puddle", new(0, Surface - 0.6f, 0)), 1, 10.4f, 2.4f);
        foreach (var side in Pages.Sides)
            scene.DrawCurved(2, paints.Water, Ink.Stroke(Curve(new(2 * side, 0.2f, 0.5f), new(3.6f * side, 0.3f, 0.5f), new(4.4f * side, -1.6f, 0.7f))));
        soap.AddTub(scene.Part("Tub", new(0, 1, 0)), 3, 5.6f, 2.3f);
        soap.AddFoam(scene.Part("Foam", new(0, 1, 0)), 5, 5.6f);
        pole.Add(scene.Part("Pole", new(0, 0, -0.3f)), 2, true, new(-1, 1.4f), new(-1, 4), new(-1, 9.4f));
        pig.AddSide(scene.Sized(0.7f, new(-1, 5.7f, -0.8f)), PigLegs.Hanging, PigLook.Wide, new(0.3f, -0.9f));
        soap.AddGleams(scene, 8, new(-4.8f, 8.4f, 0.9f), new(1.4f, 8.8f, 0.7f), new(4.6f, 3.6f, 0.8f), new(-5, 2.4f, 0.6f));
    }

    private void SinkSlowly(SceneObject page)
    {
        fair.AddFlowers(page, Surface);
        var touch = Scene(page, 33, 34.5f);
        var sinks = Moved(touch, -0.35f, 33.5f, 34).Sized(-0.7f, new(0.4f, 3.7f, 0), -7);
        pole.Add(sinks, 0, true, new(0, -8), new(0, 0), new(0, 5.6f));
        pig.AddSide(sinks.Part("Pig", new(0, 0, -0.2f)), PigLegs.Hanging, PigLook.Glad, new(0.4f, -0.9f), -16);
        var near = Before(touch);
        soap.AddTub(near.Part("Tub", new(4.5f, 1.3f, 0), new(0, 0, -14)), 0, 4, 2.6f);
        soap.AddFoam(near.Part("Foam", new(4.5f, 1.3f, 0), new(0, 0, -14)), 2, 4);
        mud.Add(near, 0.2f, 5);
        mud.AddBubble(near.Part("Bubble", new(-4.6f, 0.2f, 0)), 7, 0.7f);
        var deep = Scene(page, 34.5f);
        pole.Add(deep, 0, true, new(0, Surface - 1), new(0, 4), new(0, 8.4f));
        pig.AddFront(Moved(deep, -0.4f, 35, 35.5f).Sized(0.95f, new(0, 3, 0)), PigLegs.Dangling, new(0, 0.8f), PigLook.Glad, new(0, -1));
        var front = Before(deep);
        mud.Add(front, 0);
        mud.AddBubble(front.Part("Bubble", new(-4.5f, 0, 0)), 2, 0.8f);
        mud.AddBubble(front.Part("Bubble", new(4.4f, -0.1f, 0)), 2, 1.1f);
    }

    // The tail is straight until the white line touches it, and becomes a curl.
    private void BatheInTheMud(SceneObject page)
    {
        mud.Add(page, 1);
        fair.AddFlowers(page, 0.8f, 0.9f);
        var scene = Scene(page, 36);
        scene.Draw(0, paints.Pig.White, Disc(new(-0.6f, 4), 2.6f));
        pig.AddHead(scene.Sized(0.86f, new(-1.3f, 6, 0), 12), PigLook.Closed, default, 74);
        pole.Add(scene, 0, true, new(3.1f, 2), new(3.1f, 3.4f), new(3.1f, 4.5f));
        var front = Before(scene);
        var rump = front.Part("Rump", new(0, 1.2f, 0));
        rump.Transform.LocalScale = new(1, 0.84f, 1);
        pig.AddBathing(rump, mud);
        mud.Add(front, -1, 16);
        AddCurl(front, 18);
    }

    private void AddCurl(SceneObject part, int layer)
    {
        const float width = 0.5f;
        // The time at which the line reaches the end of the path.
        var touch = course.Bar(36.5);
        part.Shown(0, touch).AddLimb(layer, paints.Foam, new(0.9f, 2, width), new(0.7f, 0.6f, width), new(0.6f, -1, width));
        pig.AddBow(part.Shown(0, touch).Part("Bow", new(0.6f, -1, 0)), layer + 3);
        var curl = part.Shown(touch).Part("Curl", new(0.4f, -3.3f, 0)).Flows(touch, 0.25f, isUpwards: true, Ease.OutBack).Part("Tail", new(-0.4f, 3.3f, 0));
        var way = Curve(new(0.42f, -3.3f, 0.22f), new(0.4f, -1.6f, 0.4f), new(0.9f, 0.1f, width), new(0.6f, 1.8f, width), new(-0.7f, 2.7f, width),
            new(-2.1f, 2, width), new(-2.5f, 0.6f, width),
            new(-1.5f, -0.5f, width), new(0, -0.4f, width), new(1.4f, 0.4f, width), new(2.1f, 1.5f, 0.24f));
        // The end of the tail crosses its start in front.
        var half = 6 * way.Length / 10;
        var end = way[(half - 2)..];
        curl.DrawCurved(layer, paints.Foam, Ink.Stroke(way[..half]));
        curl.DrawCurved(layer + 1, paints.Mud, Ink.Stroke([.. way[(half + 30)..].Select(static joint => joint with { Z = joint.Z + 0.34f })]));
        curl.DrawCurved(layer + 2, paints.Foam, Ink.Stroke(end));
        pig.AddBow(curl.Part("Bow", new(2.1f, 1.6f, 0)), layer + 3);
    }
}
