using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The kings of stone in the desert and on its horizon.</summary>
internal static class DesertGiants
{
    /// <summary>Distance from the middle of the colossus to each foot.</summary>
    public const float Stride = 8.6f;

    /// <summary>Builds the shadow of a king, which lies on the ground and is about `length` units long.</summary>
    public static SceneObject Shadow(float length, Material shadow)
    {
        var piece = new SceneObject("Shadow of a king");
        piece.Solid("Plate -0.08,0 0.08,0 0.1,0.5 0.15,0.72 0.1,0.78 0.04,0.79 0.07,0.82 0.08,0.89 0.07,0.91 0.1,1 0.035,0.955 0,1.02 -0.035,0.955 -0.1,1 -0.07,0.91 "
            + "-0.08,0.89 -0.07,0.82 -0.04,0.79 -0.1,0.78 -0.15,0.72 -0.1,0.5", default, new(length, 0.01f, length), shadow);
        return piece;
    }

    /// <summary>Builds a king so tall that the path leads between his feet. He opens his eyes at `wakes`.</summary>
    /// <param name="passed">Time in seconds at which the king has moved out of the picture.</param>
    public static SceneObject Colossus(double wakes, double passed, Material stone, Material crown, Material dark)
    {
        const float hips = 18, foot = 10.5f;
        var whole = new SceneObject("Colossus");
        var piece = whole.Part("Size", default);
        // He is stout, so that narrow windows show his face.
        piece.Transform.LocalScale = new(Stride / foot, 0.74f * Stride / foot, Stride / foot);
        // The trunk rises out of view. Otherwise it would hang above the camera.
        piece = piece.Part("Goes", default).Leaves(passed - 0.6, new(0, 40, 0), 0.8f);
        foreach (var side in new[] { -1, 1 })
        {
            // The legs move aside and disappear. Otherwise they would cover the sides of a wide window.
            var leg = piece.Part("Leg", default).Leaves(passed - 0.6, new(side * 16, 0, 0), 0.6f);
            leg.Solid("Cube", new(side * foot, 1, -1), new(5.4f, 2, 8), stone);
            leg.Solid("Prism 6", new(side * (foot - 0.6f), hips / 2, 0), new(4.2f, hips + 2, 4.2f), stone, new(0, 0, side * 4));
            leg.Solid("Prism 6", new(side * (foot - 0.5f), 6, 0), new(5, 1.2f, 5), crown, new(0, 0, side * 4));
            leg.Solid("Cube", new(side * 9.6f, 25.4f, 0), new(2.2f, 7.6f, 3), stone, new(0, 0, side * 26));
            leg.Solid("Cube", new(side * 11.8f, 21.6f, -2), new(2.2f, 2.2f, 5), stone);
        }

        piece.Board("-11.4,17 -6.6,17 -3.4,19.4 3.4,19.4 6.6,17 11.4,17 8,22.4 -8,22.4", default, 1, 1, 6, stone);
        // The cloak closes the gaps between body and arms, through which the moon would shine.
        piece.Board("-12.4,21.6 12.4,21.6 12,24 9.4,29 4,30 -4,30 -9.4,29 -12,24", new(0, 0, 2.4f), 1, 1, 0.4f, stone);
        piece.Board("-6.4,22 6.4,22 8.6,28 4,30 -4,30 -8.6,28", default, 1, 1, 5, stone);
        piece.Board("-8.2,21.4 8.2,21.4 7.8,22.8 -7.8,22.8", default, 1, 1, 6.6f, crown);
        piece.Board("-6.8,27.6 -3.8,29.9 3.8,29.9 6.8,27.6 3,25.6 -3,25.6", new(0, 0, -2.6f), 1, 1, 0.4f, crown);
        piece.Board("-0.9,30.4 0.9,30.4 0.6,27 -0.6,27", new(0, 0, -2.8f), 1, 1, 0.6f, dark);
        piece.Solid("Cube", new(0, 31.9f, -2.5f), new(0.8f, 1.6f, 0.9f), stone);
        piece.Board("-2.2,29.4 2.2,29.4 3.2,31.6 3.2,34.6 -3.2,34.6 -3.2,31.6", default, 1, 1, 4.6f, stone);
        piece.Board("-3.5,34.2 3.5,34.2 4.4,38.4 1.8,36.6 0,39.4 -1.8,36.6 -4.4,38.4", default, 1, 1, 5, crown);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Solid("Cube", new(1.5f * side, 32.8f, -2.4f), new(1.7f, 0.6f, 0.3f), dark, new(0, 0, 6 * side));
            piece.Part("Eye", new(1.5f * side, 32.8f, -2.6f)).Pops(wakes, 0.4f).Solid("Cube", default, new(1.7f, 1, 0.3f), crown, new(0, 0, 6 * side));
        }

        return whole;
    }

    /// <summary>Builds the foot and the very tall leg of a king.</summary>
    /// <param name="side">The foot: -1 is the left one, 1 the right one.</param>
    public static SceneObject Foot(int side, Material skin, Material lit, Material gold)
    {
        const string leg = "Turned 0,0.5 1.5,0.5 1.35,3.4 1.9,7 3.1,12 3.3,15 2.7,20 2.9,24 0,24";
        var piece = new SceneObject("Foot of a king");
        piece.Sheet("-1.9,-3 1.9,-3 2.3,0 2.9,4.4 1.4,5.8 -1.4,5.8 -2.9,4.4 -2.3,0", default, 1, 0.6f, gold);
        piece.Solid("Crystal 8", new(0, 1.3f, 1.6f), new(4.6f, 3, 8.4f), skin);
        foreach (var toe in new[] { -1.5f, -0.5f, 0.5f, 1.5f })
            piece.Solid("Sphere 8", new(1.05f * toe, 1, 5 - 0.5f * Math.Abs(toe)), new(1.15f, 1, 1.7f), skin);
        piece.Solid("Cube", new(0, 1.9f, 2.4f), new(4.4f, 0.6f, 0.9f), gold);
        piece.Solid(leg, default, Vector3.One, skin);
        piece.Solid(leg, new(0.42f, -0.05f, 0.3f), Vector3.One, lit);
        foreach (var (height, width) in new[] { (3.2f, 3.5f), (4.3f, 3.8f), (10.4f, 6.2f) }) piece.Solid("Cylinder 16", new(0, height, 0), new(width, 0.6f, width), gold);
        // The lower end of his robe.
        piece.Solid("Turned 0,21 5.6,20 4.6,46 0,46", new(-1.2f * side, 0, 0), Vector3.One, skin);
        piece.Solid("Turned 5.2,19.6 5.8,19.6 5.7,21.6 5.2,21.6", new(-1.2f * side, 0, 0), Vector3.One, gold);
        return piece;
    }

    /// <summary>Builds a stone head that looks up. Its face is `size` units wide.</summary>
    /// <param name="wakes">Time in seconds at which the eyes of the head open and shine; null if they stay dark.</param>
    public static SceneObject Head(float size, Material stone, Material dark, Material crown, double? wakes = null)
    {
        var piece = new SceneObject("Head of stone");
        var head = piece.Part("Tilted", new Vector3(0, -0.2f, 0) * size, new(24, 10, 8));
        head.Board("-0.28,-0.1 0.28,-0.1 0.48,0.4 0.5,1.1 -0.5,1.1 -0.48,0.4", default, size, size, 0.8f * size, stone);
        head.Board("-0.56,1.08 0.56,1.08 0.66,1.8 0.28,1.5 0,1.95 -0.28,1.5 -0.66,1.8", default, size, size, 0.9f * size, crown);
        Carve("Cube", new(0, 0.96f, -0.42f), new(0.9f, 0.13f, 0.16f), stone);
        head.Board("-0.1,0.42 0.1,0.42 0.05,0.95 -0.05,0.95", new Vector3(0, 0, -0.44f) * size, size, size, 0.2f * size, stone);
        Carve("Cube", new(0, 0.24f, -0.4f), new(0.34f, 0.07f, 0.1f), stone);
        foreach (var side in new[] { -1, 1 })
        {
            Carve("Cube", new(0.26f * side, 0.8f, -0.4f), new(0.26f, 0.1f, 0.03f), dark, new(0, 0, 6 * side));
            if (wakes is { } time)
                head.Part("Eye", new Vector3(0.26f * side, 0.78f, -0.42f) * size).Pops(time, 0.3f)
                    .Solid("Cube", default, new Vector3(0.28f, 0.2f, 0.03f) * size, crown, new(0, 0, 6 * side));
        }

        return piece;

        void Carve(string shape, Vector3 place, Vector3 extent, Material paint, Vector3 turn = default) =>
            head.Solid(shape, place * size, extent * size, paint, turn);
    }

    /// <summary>Builds a standing king, about `size` units tall.</summary>
    /// <param name="lifts">Time in seconds at which the king begins to lift his arms, or to raise his spear if he holds one. If null, he does not move them.</param>
    /// <param name="spear">The hand that holds a spear, as the player sees it: -1 is the left one, 1 the right one, 0 is none.</param>
    /// <param name="isWatching">Whether his head follows the line. If not, he looks straight ahead.</param>
    public static SceneObject King(float size, Material stone, Material crown, double? lifts = null, int spear = 0, bool isWatching = true)
    {
        var piece = new SceneObject("King of stone");
        Carve(piece, "Cube", new(0, 0.04f, 0), new(0.46f, 0.08f, 0.4f), stone);
        piece.Board("-0.16,0.06 0.16,0.06 0.12,0.4 0.14,0.54 0.22,0.72 0.11,0.79 -0.11,0.79 -0.22,0.72 -0.14,0.54 -0.12,0.4", default, size, size,
            0.17f * size, stone);
        Carve(piece, "Cube", new(0, 0.3f, -0.09f), new(0.09f, 0.44f, 0.02f), crown);
        foreach (var side in new[] { -1, 1 })
        {
            if (side == spear)
            {
                HoldSpear(side);
                continue;
            }

            if (lifts is { } time && spear == 0)
            {
                var shoulder = piece.Part("Shoulder", new Vector3(0.19f * side, 0.72f, 0) * size);
                var arm = shoulder.Part("Arm", default, new(0, 0, -24 * side)).Unfolds(time, new(0, 0, -140 * side), 0.8f);
                arm.Board("-0.05,-0.02 0.05,-0.02 0.052,0.16 0.034,0.38 -0.034,0.38 -0.052,0.16", default, size, size, 0.11f * size, stone);
                // The hand has a thumb on its inner side.
                arm.Board("-0.034,0.37 0.034,0.37 0.062,0.43 0.064,0.53 0.042,0.54 0.03,0.47 0.02,0.56 -0.006,0.56 -0.01,0.47 -0.026,0.54 -0.048,0.53 -0.044,0.45 "
                    + "-0.082,0.49 -0.1,0.47 -0.06,0.4", default, side * size, size, 0.05f * size, stone);
                foreach (var (ring, width) in new[] { (0.14f, 0.118f), (0.35f, 0.088f) }) Carve(arm, "Cube", new(0, ring, 0), new(width, 0.035f, 0.126f), crown);
                continue;
            }

            Carve(piece, "Cube", new(0.19f * side, 0.64f, 0), new(0.08f, 0.22f, 0.13f), stone, new(0, 0, 8 * side));
            Carve(piece, "Cube", new(0.07f * side, 0.58f, -0.1f), new(0.28f, 0.06f, 0.07f), stone, new(0, 0, -24 * side));
        }

        Carve(piece, "Prism 6", new(0, 0.82f, 0), new(0.12f, 0.1f, 0.12f), stone);
        var head = piece.Part("Head", new Vector3(0, 0.82f, 0) * size);
        if (isWatching) head.Add<LookAtHero>(static look => look.hero = true);
        var face = head.Part("Face", default, new(0, isWatching ? 180 : 0, 0));
        face.Board("-0.05,-0.02 0.05,-0.02 0.085,0.05 0.085,0.11 -0.085,0.11 -0.085,0.05", default, size, size, 0.15f * size, stone);
        face.Board("-0.09,0.105 0.09,0.105 0.11,0.21 0.045,0.17 0,0.24 -0.045,0.17 -0.11,0.21", default, size, size, 0.17f * size, crown);
        foreach (var side in new[] { -1, 1 }) Carve(face, "Cube", new(0.035f * side, 0.075f, -0.08f), new(0.04f, 0.016f, 0.01f), crown);
        return piece;

        void HoldSpear(int side)
        {
            piece.Board("0.12,0.72 0.2,0.75 0.4,0.62 0.38,0.54 0.33,0.53 0.2,0.62", default, side * size, size, 0.12f * size, stone);
            Carve(piece, "Cube", new(0.29f * side, 0.61f, 0), new(0.04f, 0.13f, 0.13f), crown, new(0, 0, -36 * side));
            var pole = piece.Part("Spear", new Vector3(0.37f * side, 0.58f, -0.02f) * size);
            if (lifts is { } time) pole.Unfolds(time, new(0, 0, -50 * side), 0.7f);
            Carve(pole, "Cube", default, new(0.09f, 0.1f, 0.16f), stone);
            Carve(pole, "Cylinder 6", new(0, 0.36f, 0), new(0.04f, 1.8f, 0.04f), stone);
            Carve(pole, "Cylinder 6", new(0, 1.2f, 0), new(0.07f, 0.05f, 0.07f), crown);
            pole.Board("-0.03,1.22 0.03,1.22 0.07,1.32 0,1.56 -0.07,1.32", default, size, size, 0.04f * size, crown);
        }

        void Carve(SceneObject part, string shape, Vector3 place, Vector3 extent, Material paint, Vector3 turn = default) =>
            part.Solid(shape, place * size, extent * size, paint, turn);
    }

    /// <summary>Builds the silhouette of a king on a throne, `size` units tall, that looks to the right.</summary>
    public static SceneObject Throned(float size, Material shadow)
    {
        var piece = new SceneObject("Throned");
        piece.Board("-0.3,0 0.36,0 0.36,0.05 0.24,0.09 0.2,0.16 0.21,0.36 0.24,0.42 0.22,0.48 0.12,0.5 0.14,0.62 0.12,0.71 0.04,0.76 0.08,0.76 0.09,0.81 0.11,0.82 "
            + "0.08,0.87 0.11,0.97 0.05,0.92 0.01,1 -0.03,0.92 -0.08,0.95 -0.06,0.85 -0.05,0.77 -0.13,0.71 -0.15,0.5 -0.2,0.5 -0.2,0.66 -0.3,0.66",
            default, size, size, 0.05f, shadow);
        return piece;
    }

    /// <summary>Builds the silhouette of a king, about `size` units tall, that faces right and moves his legs. Each step takes `step` seconds.</summary>
    public static SceneObject Walker(float size, double from, float step, int steps, Material shadow)
    {
        var piece = new SceneObject("Walker");
        var body = piece.Part("Body", default).Floats(from, step / 2, 2 * steps, new(0, 0.02f * size, 0));
        Cut(body, "-0.07,0.44 0.07,0.44 0.08,0.6 0.1,0.71 0.05,0.79 0.04,0.82 0.09,0.83 0.1,0.87 0.13,0.885 0.095,0.93 0.13,1.04 0.05,0.98 0.02,1.06 "
            + "-0.02,0.98 -0.07,1.03 -0.05,0.9 -0.03,0.82 -0.08,0.76 -0.09,0.6");
        Cut(body, "-0.08,0.52 0.08,0.52 0.13,0.33 -0.13,0.33");
        foreach (var side in new[] { -1, 1 })
        {
            Cut(body.Part("Leg", new(0, 0.46f * size, 0)).Sways(from, step, steps, new(0, 0, 21 * side)),
                "-0.05,0 0.05,0 0.04,-0.24 0.035,-0.42 0.11,-0.43 0.11,-0.47 -0.035,-0.47 -0.045,-0.24");
            var arm = body.Part("Arm", new(0.01f * size, 0.74f * size, 0)).Sways(from, step, steps, new(0, 0, -15 * side));
            Cut(arm, "-0.03,0.02 0.035,0.02 0.04,-0.16 0.1,-0.28 0.07,-0.31 -0.015,-0.18");
            if (side > 0) Cut(arm.Part("Staff", new(0.09f * size, -0.29f * size, 0), new(0, 0, 4)),
                "-0.01,-0.42 0.01,-0.42 0.01,0.5 0.04,0.54 0,0.6 -0.04,0.54 -0.01,0.5");
        }

        return piece;

        void Cut(SceneObject part, string outline) => part.Board(outline, default, size, size, 0.05f, shadow);
    }

    /// <summary>Builds the king who lifts the sun. He is `size` units tall and begins to lift his arms at `time`.</summary>
    public static SceneObject Bearer(float size, double time, float seconds, Material stone, Material lit, Material shade)
    {
        var piece = new SceneObject("Bearer");
        foreach (var side in new[] { -1, 1 })
        {
            var arm = piece.Part("Arm", new Vector3(0.165f * side, 0.66f, 0.002f) * size).Unfolds(time, new(0, 0, -142 * side), seconds);
            Cut(arm, "-0.06,-0.03 0.03,-0.06 0.1,0.05 0.125,0.18 0.11,0.29 0.085,0.37 0.03,0.36 0.05,0.28 0.055,0.19 0.02,0.11 -0.04,0.06", 0, stone, side);
            Cut(arm, "-0.04,0.06 0.02,0.11 0.055,0.19 0.05,0.28 0.03,0.36 0.05,0.365 0.075,0.28 0.078,0.18 0.04,0.08 -0.03,0.02", 1, lit, side);
            Cut(arm, "0.03,0.34 0.088,0.35 0.09,0.375 0.03,0.365", 2, lit, side);
            Cut(arm, "0.025,0.355 0.09,0.365 0.11,0.41 0.1,0.475 0.08,0.47 0.078,0.43 0.068,0.49 0.046,0.485 0.048,0.43 0.034,0.48 0.012,0.47 0.02,0.42 "
                + "-0.03,0.445 -0.04,0.425 0,0.39", 1, stone, side);
        }

        const string half = "0,0 0.24,0 0.16,0.2 0.105,0.4 0.135,0.52 0.2,0.62 0.195,0.67 0.16,0.7 0.06,0.725 0,0.725";
        Cut(piece, half, 2, shade);
        Cut(piece, half, 2, stone, -1);
        // The collar, the belt and its pendant.
        Cut(piece, "-0.195,0.655 -0.16,0.702 -0.06,0.727 0.06,0.727 0.16,0.702 0.195,0.655 0.1,0.6 0,0.575 -0.1,0.6", 3, lit);
        Cut(piece, "-0.108,0.385 0.108,0.385 0.106,0.425 -0.106,0.425", 3, lit);
        Cut(piece, "-0.035,0.39 0.035,0.39 0.06,0.04 -0.06,0.04", 3, lit);
        // The head and the crown.
        Cut(piece, "-0.1,0.66 0.1,0.66 0.115,0.76 0.09,0.88 -0.09,0.88 -0.115,0.76", 4, shade);
        Cut(piece, "-0.035,0.7 0.035,0.7 0.066,0.76 0.068,0.86 -0.068,0.86 -0.066,0.76", 5, stone);
        Cut(piece, "-0.018,0.64 0.018,0.64 0.026,0.715 -0.026,0.715", 6, lit);
        Cut(piece, "-0.095,0.855 0.095,0.855 0.12,0.97 0.055,0.915 0,0.99 -0.055,0.915 -0.12,0.97", 6, lit);
        foreach (var side in new[] { -1, 1 }) Cut(piece, "0.012,0.795 0.05,0.805 0.05,0.818 0.012,0.812", 6, shade, side);
        return piece;

        void Cut(SceneObject part, string outline, int layer, Material paint, int side = 1) =>
            part.Board(outline, new(0, 0, -0.06f * layer), side * size, size, 0.05f, paint);
    }
}
