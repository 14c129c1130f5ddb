using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Ink;

namespace Segno.Tools;

// The king in different moods. His face, his crown and his dark robe are always visible.
internal sealed partial class DesertKing
{
    // The robe of the king from the side. `Coat` hangs down to his feet. The others end at his hips.
    private static readonly string Coat = Curves("1.4,23 3.8,20 4.3,15 5.4,10 7,5 | 2,4.2 -3,4.2 -9,5 | -6,12 -4.6,17 -4,21 -1.6,23");
    private static readonly string FlyingCoat = Curves("1.4,14 3.8,11 4,6 3.6,0 | 0,-2 -6,-1 -12,3 -19,2 | -16,6 -12,9 -7,9.5 -4,12 -1.6,14");
    private static readonly string SittingCoat = Curves("1.4,14 3.8,11 4.4,6 5.6,1 | 5,-3 -1,-3.6 -7,-3 | -5,4 -4.2,9 -1.6,14");

    // The capes of the walking king and of the riding king.
    private static readonly string Cape = Curves("0,23 -4,21 -8,14 -15,7 -25,1.6 | -14,0.6 -6,3 0,6");
    private static readonly string SmallCape = Curves("0,14 -5,12.6 -10,8 -17,6.6 -21,3 | -15,1.4 -9,0.6 -3,-1");
    private static readonly string CapeHem = Curves("-25,1.6 -14,0.6 -6,3 | -6,4.6 -14,2.4 -25,1.6");


    private static readonly string Fist = Curves("-1.2,-0.9 -1.35,0.5 -0.7,1.5 0.7,1.5 1.35,0.5 1.2,-0.9");
    private static readonly string Drop = Curves("0,1.8 0.75,0 0,-0.8 -0.75,0 0,1.8");
    private const string Boot = "-1,-9 3,-9 2.7,-7.8 1,-7 -1,-7";

    /// <summary>Builds the proud king, who walks to the right with a staff. Each step takes `step` seconds. He is about 37 units tall if `size` is 1.</summary>
    public SceneObject Marching(float size, Material cape, double from, float step, int steps)
    {
        var (piece, head) = (new SceneObject("Proud king"), 1.55f * size);
        size *= 0.78f;
        foreach (var side in new[] { -1, 1 })
        {
            var leg = piece.Part("Leg", new(0, 9 * size, 0)).Sways(from, step, steps, new(0, 0, 26 * side));
            Limb(leg, size, 0, robe, new(0, 0, 3), new(0, -4, 2.4f), new(0, -8.6f, 1.9f));
            Cut(leg, Boot, size, 0, gold);
        }

        Cut(piece, Cape, size, -2, cape);
        Cut(piece, CapeHem, size, -1, gold);
        Cut(piece, Coat, size, 1, robe);
        Cut(piece, "-4.5,12 4.9,12 4.6,13.6 -4.5,13.6", size, 2, gold);
        AddProfile(piece.Part("Head", new(0, 25.5f * size, -2 * layer), new(0, 0, 9)).Sways(from, step, steps, new(0, 0, 3)), head, robe, isAwake: true);
        var arm = piece.Part("Arm", new(0, 0, -5 * layer)).Floats(from, step, steps, new(0, 2 * size, 0));
        Cut(arm, "9.1,0 10.1,0 10.1,27 9.1,27", size, 0, robe);
        Cut(arm, "9.6,26 11.6,29 9.6,32 7.6,29", size, 1, gold);
        Limb(arm, size, 1, robe, new(0, 20, 4), new(4, 15.4f, 3.2f), new(8.6f, 16.6f, 2.6f));
        Cut(arm, Fist, size, 2, skin, new(9.6f, 16.6f, 0));
        return piece;
    }

    /// <summary>Builds the king who runs to the right. Each of his steps takes `step` seconds.</summary>
    public SceneObject Running(float size, double from, float step, int steps)
    {
        var (piece, head) = (new SceneObject("Running king"), 1.5f * size);
        size *= 0.8f;
        var body = piece.Part("Leans", new(0, 10 * size, 0), new(0, 0, -14));
        foreach (var side in new[] { -1, 1 })
        {
            var thigh = body.Part("Thigh", default).Sways(from, step, steps, new(0, 0, 52 * side));
            Limb(thigh, size, 0, robe, new(0, 0, 3.6f), new(0, -3, 3), new(0, -6, 2.4f));
            var shin = thigh.Part("Shin", new(0, -5.6f * size, 0), new(0, 0, -50));
            Limb(shin, size, 0, robe, new(0, 0.6f, 2.4f), new(0, -3, 2), new(0, -6, 1.6f));
            Cut(shin, Boot, size, 0, gold, new(0, 1.6f, 0));
        }

        Cut(body, FlyingCoat, size, 1, robe);
        Cut(body, "-5,3.4 4.1,3.4 4.1,5 -5,5", size, 2, gold);
        AddProfile(body.Part("Head", new(0, 16.5f * size, -2 * layer), new(0, 0, 10)), head, robe, isAwake: true);
        foreach (var side in new[] { -1, 1 })
        {
            var arm = body.Part("Arm", new(1 * size, 10.5f * size, -5 * layer)).Sways(from, step, steps, new(0, 0, 12 * side));
            Limb(arm, size, side, robe, new(0, 0, 3.6f), new(5, -0.6f, 2.8f), new(11, 2, 2.2f));
            Cut(arm, Fist, size, side, skin, new(12, 2, 0));
        }

        return piece;
    }

    /// <summary>Builds the king on a camel that is too small for him, with his staff as a lance.</summary>
    public SceneObject Riding(float size, Material camel)
    {
        var (piece, head) = (new SceneObject("Riding king"), 1.5f * size);
        size *= 0.76f;
        piece.Part("Camel", new(-8 * size, 0, 0)).Take(DesertCaravan.Camel(3.1f * size, camel));
        var body = piece.Part("Body", new Vector3(-0.8f, 13, 0) * size);
        Limb(body, size, 1, robe, new(1, -1, 4), new(6.4f, -2.6f, 3), new(5, -12, 1.8f));
        Cut(body, Boot, size, 1, gold, new(5, -4, 0));
        Cut(body, SmallCape, size, 0, camel);
        Cut(body, SittingCoat, size, 2, robe);
        Cut(body, "-4.9,3.4 5,3.4 4.7,5 -4.7,5", size, 3, gold);
        AddProfile(body.Part("Head", new(0, 16.5f * size, -3 * layer)), head, robe, isAwake: true);
        Cut(body, "-7,9.6 27,15.6 26.8,16.6 -7.2,10.6", size, 5, robe);
        Cut(body, "25,14.6 31.4,16.8 24.6,17", size, 6, gold);
        Limb(body, size, 6, robe, new(0.6f, 10.5f, 3.8f), new(4.6f, 7.6f, 3), new(8.6f, 11.4f, 2.2f));
        Cut(body, Fist, size, 7, skin, new(9.2f, 12.4f, 0));
        return piece;
    }

    /// <summary>Builds the proud king with his camel on his crown.</summary>
    public SceneObject Carrying(float size, Material camel, double from, float step, int steps)
    {
        var piece = Marching(size, robe, from, step, steps);
        piece.Part("Camel", new(-9 * size, 34 * size, 0)).Take(DesertCaravan.Camel(2.3f * size, camel));
        return piece;
    }

    /// <summary>Builds the upper part of the king's face and his arms, with which he pours the content of his crown over his head.</summary>
    /// <param name="content">The material of the water or the sand.</param>
    /// <param name="wakes">Time in seconds at which he opens his eyes.</param>
    public SceneObject Pouring(float size, Material content, double from, double wakes, int drops)
    {
        var piece = new SceneObject("Pouring king");
        AddFace(piece.Part("Face", new(0, -13.6f * size, 0)), size, wakes, isCrowned: false);
        Limb(piece, size, 6, content, new(0, 4.5f, 0.9f), new(0, 3.7f, 0.95f), new(0, 3.2f, 2));
        foreach (var side in new[] { -1, 1 })
        {
            Limb(piece, size, 6, content, new(0, 3.2f, 0.6f), new(1 * side, 3, 0.6f), new(1.36f * side, 2.2f, 0.4f),
                new(1.4f * side, 1.1f, 0.3f), new(1.4f * side, -0.4f, 0.34f));
            for (var i = 0; i < 2; i++)
            {
                var drop = piece.Part("Drop", new((1.55f + 0.14f * i) * side * size, 0, 0)).Rains(from + 0.4 * i, 0.8f, drops, new(0, 2.6f * size, 0));
                Cut(drop, Drop, 0.16f * size, 6, content);
            }

            piece.Board(Stroke(Round(new(2.3f, -3, 0.8f), new(2.3f, -0.8f, 0.8f), new(2.25f, 1.4f, 0.75f), new(1.9f, 3, 0.65f), new(1.15f, 4.3f, 0.5f))),
                new(0, 0, -layer * 7), side * size, size, Thickness, robe);
            piece.Board(Fist, new(1.05f * side * size, 4.4f * size, -layer * 9), 0.3f * side * size, 0.3f * size, Thickness, skin);
        }

        Cut(piece.Part("Crown", new(0, 4.5f * size, 0), new(0, 0, 180)),
            "-0.8,-0.6 -1.3,0.7 -0.6,0.1 -0.45,1.1 0,0.2 0.45,1.1 0.6,0.1 1.3,0.7 0.8,-0.6", size, 8, gold);
        return piece;
    }

    /// <summary>Builds the legs of the king, whose upper body is stuck in the sand. Each kick takes `step` seconds.</summary>
    public SceneObject Diving(float size, double from, float step, int steps)
    {
        var piece = new SceneObject("Stuck king");
        foreach (var side in new[] { -1, 1 })
        {
            var leg = piece.Part("Leg", new(1.7f * side * size, 1 * size, 0), new(0, 0, 180 - 8 * side)).Sways(from, step, steps, new(0, 0, 16));
            Limb(leg, size, 0, robe, new(0, 2, 3.2f), new(0.5f * side, -4, 2.4f), new(0, -8.6f, 1.7f));
            leg.Board(Boot, new(0, 0, -layer), -side * size, size, Thickness, gold);
        }

        Cut(piece, Both("0,3.4 | 2.4,3.2 4.2,2 6,0.6 8.4,-1 | 0,-1"), size, 2, robe);
        return piece;
    }

    /// <summary>Builds the king who creeps towards the player, with one large hand on each side. Each grip takes `step` seconds.</summary>
    public SceneObject Creeping(double from, float step, int steps)
    {
        var piece = new SceneObject("Creeping king");
        Cut(piece, Both("0,6.8 | 3,6.6 5.2,5.6 6.3,3.4 | 0,2"), 1, 0, robe);
        piece.Take(Front(1.3f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var arm = piece.Part("Arm", new(0, side < 0 ? 0 : 1, 0)).Floats(from, step, steps, new(0, -side, 0));
            arm.Board(Stroke(Round(new(2.6f, 4.4f, 2), new(5, 3, 2.4f), new(5.2f, -1, 2.6f), new(4.4f, -3.4f, 2.6f))),
                new(0, 0, -6 * layer), side, 1, Thickness, robe);
            Cut(arm, "-1.4,-0.3 1.4,-0.3 1.4,0.4 -1.4,0.4", 1, 8, gold, new(4.3f * side, -3.4f, 0));
            Cut(arm, Curves("-1.3,0 -1.6,-1.6 -1.3,-2.6 1.3,-2.6 1.6,-1.6 1.3,0"), 1, 7, skin, new(4.3f * side, -3.4f, 0));
            for (var i = 0; i < 4; i++)
                arm.Part("Finger", new(4.3f * side - 1.2f + 0.8f * i, -5.6f, -7 * layer), new(0, 0, 180 + 8 * (i - 1.5f)))
                    .Board(Finger, default, 0.9f, 0.5f, Thickness, skin);
        }

        return piece;
    }

    // Adds a head that looks to the right. The head is 14 units high with its neck and its crown.
    private void AddProfile(SceneObject head, float size, Material beard, bool isAwake)
    {
        Cut(head, Face, size, 0, skin);
        Cut(head, Whiskers, size, 1, beard);
        if (isAwake)
        {
            Cut(head, "1,4.2 1.7,4.7 2.5,4.2 1.7,3.7", size, 1, robe);
            Cut(head, "0.8,5 2.7,5.3 2.7,5.7 0.8,5.5", size, 1, robe);
        }
        else Cut(head, Lashes, size, 1, robe);

        Cut(head, "-2.9,6.2 -3.7,10 -1.9,8.5 -1.2,11 0,8.7 1.2,11 1.9,8.5 3.7,10 2.9,6.2", size, 2, gold);
    }

    // Adds a stroke along the points of `spine`, whose z values are the widths there. `height` is the number of the layer.
    private void Limb(SceneObject part, float size, int height, Material paint, params ReadOnlySpan<Vector3> spine) =>
        Cut(part, Stroke(Round(spine)), size, height, paint);
}
