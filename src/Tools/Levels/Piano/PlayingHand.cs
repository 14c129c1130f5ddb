using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds a giant hand of the conductor, which plays along the keys below the path. Its sleeve reaches out to the right.</summary>
internal sealed class PlayingHand(Conductor conductor, KeyboardNotes notes, float key)
{
    // The height of the hand, which lies between the black keys and the path, and the x coordinate of the longest finger's tip.
    private const float Height = -1.12f;
    private const float Tips = 9.2f;

    // The hand is flat, because there is little room below the path.
    private const float Flatness = 0.24f;

    public SceneObject Build(double from, double to, bool isRight)
    {
        var piece = new SceneObject("Hand");
        var seconds = (float)(to - from);
        var hand = piece.Part("Comes", default).Comes(from, new(44, 0, 0), 1, Ease.OutCubic)
            .Part("Goes", default).Leaves(to - 0.45, new(96, 0, 0), 0.45f, Ease.InQuad)
            .Part("Plays along", new(Tips, Height, 0)).Floats(from, seconds, 1, new(3, 0, CourseWay.Ahead(seconds)), Ease.Linear)
            .Part("Mirror", default);
        hand.Transform.LocalScale = new(1, Flatness, isRight ? 1 : -1);
        AddFingers(hand, [.. notes.Played(isRight ? "piano" : "left", from, to)]);
        var back = hand.Part("Back", default);
        back.Add<StaticObjectsContainer>();
        back.Solid("Hull 4.6,0 2.6,1.4 7.4,0 4.2,1.8 10.4,0 4.1,1.9 13.6,0 2.7,1.8", default, Vector3.One, conductor.Linen, new(0, 90, 0));
        back.Solid("Cylinder 24", new(15.4f, 0, 0), new(5.4f, 2.6f, 7.4f), conductor.Linen, new(0, 0, 90));
        back.Solid("Hull 16,0 3.4,2.4 30,0 4.6,3 64,0 6.6,4", default, Vector3.One, conductor.Coat, new(0, 90, 0));
        for (var button = 0; button < 3; button++) back.Solid("Sphere 12", new(18.4f + 2.2f * button, 2.6f, 2), new(1.2f, 1, 1.2f), conductor.Silk);
        return piece;
    }

    // Adds the fingers, which take turns to play. The thumb comes first.
    private void AddFingers(SceneObject hand, IReadOnlyList<PlayedNote> played)
    {
        const string finger = "Hull 0.6,0 0.72,0.8 2.6,0.3 0.86,1 5,0 0.88,1 8.4,-0.2 0.95,1";
        // The lengths by which the fingers are shorter than the longest one.
        float[] lengths = [3.4f, 0.8f, 0, 0.6f, 2.2f];
        for (var i = 0; i < lengths.Length; i++)
        {
            var joint = hand.Part("Finger", new(lengths[i], 0, (i - 2) * key * 0.94f), new(0, (i - 2) * 5, 0));
            joint.Answers(played.Where(note => note.Pitch % lengths.Length == i), move: new(-0.9f, -1, 0), release: 0.4f);
            joint.Solid(finger, default, new(1, 1, (8.6f - lengths[i]) / 8.4f), conductor.Linen, new(0, 90, 0));
        }
    }
}
