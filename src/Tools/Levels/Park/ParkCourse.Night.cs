/*
 * Fills the pages of the pig from bar 28.5 on: the dive into the tub, the foam, the shine, the
 * slow sinking and the bath in the mud. What has to hide part of the pig, such as foam or mud,
 * goes into a part made by Before, in front of the scene. AddMudAround does this for the two mud
 * pages. AddCurl draws the tail last and swaps a straight one for a curl half a bar into its
 * scene.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig in the tub of soap, and in the mud at night.
internal sealed partial class ParkCourse
{
    private void DiveIntoTheSoap(SceneObject page)
    {
        AddMeadow(page);
        soap.AddBubbles(page);
        mud.AddPuddle(page.Part("Puddle", new(4.6f, Surface - 4, 0)), 1, 9, 3.6f);
        // Tub and foam share the origin (1.6, 1.4) and the width 6.6, and the foam only fits the
        // tub while these agree. Both are on the page itself, so they do not wait for the pig at
        // bar 28.5.
        soap.AddTub(page.Part("Tub", new(1.6f, 1.4f, 0)), 3, 6.6f, 3);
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
        // The face is at z -0.4 in the scene, so wig and foam go into the nearer part to cover its
        // top and bottom.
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
        // The puddle belongs to the page, and the water to the scene that starts at bar 31.5.
        mud.AddPuddle(page.Part("Puddle", new(0, Surface - 2, 0)), 1, 15, 5.4f);
        foreach (var side in Pages.Sides)
            scene.DrawCurved(2, paints.Water, Ink.Stroke(Curve(new(2 * side, 0.2f, 0.5f), new(3.6f * side, 0.3f, 0.5f), new(4.4f * side, -1.6f, 0.7f))));
        soap.AddTub(scene.Part("Tub", new(0, 1, 0)), 3, 5.6f, 2.3f);
        soap.AddFoam(scene.Part("Foam", new(0, 1, 0)), 5, 5.6f);
        // The pole ends at y 1.4, just above the tub's origin at y 1, and the pig hangs on it at
        // the same x of -1.
        pole.Add(scene.Part("Pole", new(0, 0, -0.3f)), 2, true, new(-1, 1.4f), new(-1, 4), new(-1, 9.4f));
        pig.AddSide(scene.Sized(0.7f, new(-1, 5.7f, -0.8f)), PigLegs.Hanging, PigLook.Wide, new(0.3f, -0.9f));
        soap.AddGleams(scene, 8, new(-4.8f, 8.4f, 0.9f), new(1.4f, 8.8f, 0.7f), new(4.6f, 3.6f, 0.8f), new(-5, 2.4f, 0.6f));
    }

    private void SinkSlowly(SceneObject page)
    {
        const float far = 1.8f;
        mud.Add(page, far, Calm);
        fair.AddFlowers(page, far - 0.2f, 0.9f);
        var touch = Scene(page, 33, 34.5f);
        // Foam and tub are both added to this tilted part, so the foam leans by -24 as well.
        var tub = touch.Part("Tub", new(4.5f, 4.6f, -0.3f), new(0, 0, -24));
        soap.AddTub(tub, 0, 5, 4);
        soap.AddFoam(tub, 2, 5);
        mud.AddHollow(touch.Part("Mud", new(4.6f, 1.5f, -0.3f)), 5, 3);
        // The pole is part of what moves here, so it sinks with the pig. Its foot at y -8 comes to
        // about 3.9 - 0.7 * 8 = -1.7, far below the mud line at 1.8, and has to be hidden.
        var sinks = Moved(touch, -0.35f, 33.5f, 34).Sized(-0.7f, new(0.5f, 3.9f, -0.8f), -7);
        pole.Add(sinks, 0, true, new(0, -8), new(0, 0), new(0, 5.8f));
        pig.AddSide(sinks.Part("Pig", new(0, 0, -0.2f)), PigLegs.Hanging, PigLook.Glad, new(0.4f, -0.9f), -16);
        // The mud is added to the scene and not to the sinking part, so it stays in place while
        // the pig goes down behind it.
        AddMudAround(Before(touch), new(0.5f, 1.1f), 6.6f);
        var deep = Scene(page, 34.5f);
        var sunk = Moved(deep, -0.4f, 35, 35.5f);
        pole.Add(sunk, 0, true, new(0, Surface - 1), new(0, 4), new(0, 8.6f));
        pig.AddFront(sunk.Sized(0.95f, new(0, 3.6f, 0)), PigLegs.Cheering, new(0, 0.8f), PigLook.Glad, new(0, -1));
        AddMudAround(Before(deep), new(0, 1), 7.4f);
    }

    // Draws the mud around a figure of some width.
    private void AddMudAround(SceneObject scene, Vector2 place, float width)
    {
        var around = scene.Part("Mud", new(place, 0));
        mud.AddHollow(around, 0, width);
        mud.AddWaves(around, 1, width);
    }

    // The tail is straight until the white line touches it, and becomes a curl.
    private void BatheInTheMud(SceneObject page)
    {
        const float far = 1.9f;
        mud.Add(page, far, Calm);
        fair.AddFlowers(page, far - 0.2f, 0.9f);
        var scene = Scene(page, 36);
        var back = scene.Sized(0.89f, new(0, 0.3f, -0.4f));
        muddyPig.AddLookingBack(back);
        pole.Add(back.Part("Pole", new(0, 0, -0.25f)), 0, true, new(0, 3.6f), new(0, 3.9f), new(0, 4.1f));
        // The soft curve is the upper edge of the mud on the pig, and the last two corners at y -1
        // close the shape below it.
        back.Draw(6, paints.Mud, [.. Soft(new(-5.2f, 0.9f), new(-4.2f, 1.7f), new(-3.1f, 1.3f), new(-2, 1.5f), new(-1.1f, 0.6f), new(0, 0.4f), new(1.1f, 0.7f),
            new(2, 1.3f), new(3, 1.2f), new(4.2f, 1.8f), new(5.2f, 0.9f)), new(4, -1), new(-4, -1)]);
        var front = Before(scene);
        AddMudAround(front, new(0, 1.1f), 9.2f);
        AddCurl(front, 4);
    }

    /// <summary>
    /// Draws both tails in the same part and shows them in turn, the straight one until the touch
    /// and the curl from then on. They start from the same root, so the tail does not jump on the
    /// body. Layers from the given one up to four above it are used.
    /// </summary>
    private void AddCurl(SceneObject part, int layer)
    {
        const float width = 0.56f, edge = 0.26f;
        // The time at which the line reaches the end of the path.
        var touch = course.Bar(36.5);
        var root = new Vector3(0, 2, 0.9f);
        Draw(part.Shown(0, touch), layer, Curve(root, new(0.4f, 1, width), new(0.2f, 0, width), new(0.5f, -1.2f, 0.4f)));
        pig.AddBow(part.Shown(0, touch).Part("Bow", new(0.5f, -1.2f, 0)), layer + 4);
        // The curl grows out of the point (0.4, -3.3), close to its tip, because that is the
        // origin while it scales. The inner part shifts back by the same amount, so the joints can
        // still be given in the measure of the whole tail.
        var curl = part.Shown(touch).Part("Curl", new(0.4f, -3.3f, 0)).Grows(touch, 0.25f).Part("Tail", new(-0.4f, 3.3f, 0));
        pig.AddBow(curl.Part("Bow", new(0.6f, -3, 0)), layer + 4);
        var way = Curve(new(0.42f, -3.3f, 0.22f), new(1.1f, -2.4f, 0.42f), new(1.3f, -1.1f, width), new(0, 0, width), new(-1.8f, -0.6f, width),
            new(-2, -2, width), new(-0.5f, -2.8f, width), new(1.5f, -2.3f, width), new(2.4f, -1, width), new(1.6f, 0.4f, width), new(0.4f, 1.1f, 0.7f), root);
        // The tail crosses itself in front of its start.
        var half = way.Length / 2;
        // The path runs from the tip to the root and is drawn in two halves that share the middle
        // joint, so no gap opens. With 9 joints, half is 4, and the pieces are joints 0 to 4 and 4
        // to 8. The second piece is two layers higher, and its edge cuts through the first where
        // they cross.
        Draw(curl, layer, way[..(half + 1)]);
        Draw(curl, layer + 2, way[half..]);

        void Draw(SceneObject tail, int above, Vector3[] joints)
        {
            // The edge is a wider stroke below the white one. It widens with the distance below
            // the root at y 2: nothing at the root, 0.13 at y 1.5 and the full 0.26 from y 1 down,
            // so no rim shows where the tail meets the body.
            tail.DrawCurved(above, paints.Page,
                Ink.Stroke([.. joints.Select(joint => joint with { Z = joint.Z + edge * Math.Clamp(root.Y - joint.Y, 0, 1) })]));
            tail.DrawCurved(above + 1, paints.White, Ink.Stroke(joints));
        }
    }
}
