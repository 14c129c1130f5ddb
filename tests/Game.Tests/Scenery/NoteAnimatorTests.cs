/*
 * Gives a NoteAnimator a list of notes with strengths and checks the position or colour that it
 * has at chosen times. The level serves only as a clock: the tests write its time, start the
 * animator through UpdateTime and let one frame apply the result. No song plays, so times can be
 * jumped to, also backwards.
 */
namespace Segno.Game.Tests;

/// <summary>Tests objects that move with the notes of a song.</summary>
public class NoteAnimatorTests : GameTest
{
    private readonly LevelBase level = new SceneObject("level").Add<LevelBase>();

    /// <summary>
    /// `place` is the share of the full move. 1.95 is halfway through the attack of 0.1 s before
    /// the note at 2, which gives 0.5. 2.25 is halfway through the release of 0.5 s, where the
    /// square of the remaining half gives 0.25. The note at 3 has strength 0.5 and reaches only
    /// half of the way.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(1.95f, 0.5f)]
    [InlineData(2, 1)]
    [InlineData(2.25f, 0.25f)]
    [InlineData(2.6f, 0)]
    [InlineData(3, 0.5f)]
    [InlineData(9, 0)]
    public void TheNotesDecideWhereItStands(float time, float place)
    {
        var key = new SceneObject("key").Add<NoteAnimator>(made =>
        {
            made.notes = [2, 3];
            made.strengths = [1, 0.5f];
            made.move = new(2, 0, 0);
            made.attack = 0.1f;
            made.release = 0.5f;
            made.TriggerTime = 1.9f;
        });
        World.Add(key.SceneObject);
        Host.Step();
        key.Init(level);
        for (var run = 0; run < 2; run++)
        {
            // In the second pass, the object has just been reset, as at the start of a run.
            Hear(time);
            Assert.Equal(place * 2, key.Transform.LocalPosition.X, 0.01f);
            if (run == 0) Hear(9);

            // After the end of the song, its time is 0.
            Hear(0);
            Assert.Equal(0, key.Transform.LocalPosition.X);
            key.ResetAnimation();
            Assert.Equal(0, key.Transform.LocalPosition.X);
        }

        // Sets the time in both places: UpdateTime starts the animator once the trigger time is
        // reached, and the frame then reads the time of the level.
        void Hear(float now)
        {
            level.TimeOffset = now;
            key.UpdateTime(now, false);
            Host.Step();
        }
    }

    [Fact]
    public void ItsColourFollowsTheSharedOne()
    {
        var (rest, glow) = (new Material(Shaders.Diffuse) { Color = Color.Black }, new Material(Shaders.Diffuse) { Color = Color.White });
        var key = new SceneObject("key");
        var picture = key.Add<MeshRenderer>(made => (made.Mesh, made.SharedMaterial) = (Mesh.Shape("Cube"), rest));
        var animator = key.Add<NoteAnimator>(made =>
        {
            made.notes = [1];
            made.strengths = [1];
            made.glow = glow;
            made.TriggerTime = 0.9f;
        });
        World.Add(key);
        Host.Step();
        animator.Init(level);
        level.TimeOffset = 1;
        animator.UpdateTime(1, false);
        Host.Step();
        // The object shows the glow while the resting material stays black, so other objects that
        // share it do not light up.
        Assert.Equal((Color.White, Color.Black), (picture.SharedMaterial.Color, rest.Color));
        level.TimeOffset = 5;
        // No UpdateTime is needed once the animator runs; the time of the level alone ends the
        // glow.
        Host.Step();
        // The very same material must return, not a copy in the same colour.
        Assert.Same(rest, picture.SharedMaterial);
    }
}
