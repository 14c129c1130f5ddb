/*
 * Builds a witch on a broom and connects her to sounds and to the events of the head. Make nests
 * the face inside the part "Witch", so it follows the body and can also turn by itself. Both
 * transforms go to a WitchController, which Make then wires to start, kill, stop and clear. The
 * local function Sound creates the audio sources that the controller keeps. Tail, in the same two
 * colours, is built separately.
 */
namespace Segno.Game;

/// <summary>A witch on her broom, with sounds for collected diamonds and crowns.</summary>
internal static class WitchLook
{
    private const string Night = "3B2A5C";
    private const string Green = "8CF03C";

    /// <summary>
    /// Paint 2 is Green. Its thin rails sit on the edge of the middle bar and rise 0.08 above it.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Night, Green).Rail(0, 0, 0.56f, 0.7f).Rail(1, 0.38f, 0.2f, 0.56f).Rail(2, 0.3f, 0.05f, 0.78f)
        .Knot(1, "Cylinder 12", new(0, -0.1f, 0), new(1.1f, 0.6f, 1.1f)).Knot(2, "Cylinder 12", new(0, 0.16f, 0), new(0.84f, 0.2f, 0.84f));

    [Template("Heads/Witch")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/WitchThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Witch");
        var (cloth, green, wood, straw) = (HeadPaint.Matte(Night), HeadPaint.Glossy(Green, 0.2f), HeadPaint.Matte("8A5530"), HeadPaint.Matte("F0B646"));
        var lean = head.Body.Part("Witch", default);
        // A quarter turn about X lays the stick along Z, from -1.01 to 1.49. The straw is centred
        // at -1.16 and overlaps the stick's rear end, so no gap shows.
        lean.Solid("Cylinder 8", new(0, 0.1f, 0.24f), new(0.15f, 2.5f, 0.15f), wood, new(90, 0, 0));
        lean.Solid("Cone 10", new(0, 0.1f, -1.16f), new(0.86f, 0.9f, 0.6f), straw, new(90, 0, 0));
        lean.Solid("Cone 10", new(0, 0.36f, -0.06f), new(0.86f, 1, 0.8f), cloth);
        var face = lean.Part("Head", new(0, 0.7f, 0));
        face.Solid("Sphere 12", default, new(0.66f), HeadPaint.Matte("B9E08A"));
        face.Solid("Cone 6", new(0, -0.04f, 0.38f), new(0.16f, 0.3f, 0.16f), HeadPaint.Matte("9CCB6C"), new(90, 0, 0));
        face.Solid("Cylinder 16", new(0, 0.2f, 0), new(1.14f, 0.09f, 1.14f), cloth);
        face.Solid("Cylinder 16", new(0, 0.3f, 0), new(0.72f, 0.17f, 0.72f), green);
        face.Solid("Cone 10", new(0, 0.66f, 0), new(0.7f, 0.8f, 0.7f), cloth);
        face.Solid("Cone 8", new(0, 1, -0.2f), new(0.3f, 0.6f, 0.3f), cloth, new(-60, 0, 0));

        var witch = head.Body.Add<WitchController>(witch =>
        {
            witch.dirRotHead = head.Lag;
            witch.rotAngleMultipler = 0.6f;
            witch.rotSpeed = 12;
            witch.witch = lean.Transform;
            witch.head = face.Transform;
            witch.KillSource = Sound("Pumpkin2", 0.8f);
            witch.WinSource = Sound("Pumpkin1", 0.8f);
            // Three sources share two clips, and the pitch alone sets apart the two that play
            // "Pumpkin1".
            witch.WitchSource = [Sound("Pumpkin1", 1.3f), Sound("Pumpkin1", 1.5f), Sound("Pumpkin2", 1.4f)];
        });
        // Wire takes the method's name as a string, so nameof ties these names to WitchController
        // when a method is renamed.
        head.Head.OnHeroStarted.Wire(witch, nameof(witch.Play));
        head.Head.OnKilled.Wire(witch, nameof(witch.Kill));
        head.Head.OnHeroStopped.Wire(witch, nameof(witch.Stop));
        head.Head.OnClear.Wire(witch, nameof(witch.Reset));
        // The sparks start at -1.1, within the straw, so they trail from the back of the broom.
        head.Strew(2, 1, 0.4f).From(new(0, 0, -1.1f), new(0.6f, 0.3f, 0)).Shows("Crystal 5", Green, "B37BFF").Velocity = new(0, 0.7f, 0);
        head.Burst(head.Head.OnDirectionChanged, 6, 0.7f, 0.6f).Pictures("star", Green, "B37BFF");
        return head;

        // Each call adds a new part under Root with a source of its own, even for a name used
        // before. Pitch belongs to the source, so one clip can be kept ready at several pitches.
        // The name is both the part's name and the last piece of the resource path, so it must
        // match a clip there.
        SoundSource Sound(string name, float pitch) => head.Root.Part(name, default).Add<SoundSource>(source =>
        {
            source.Clip = Resources.Load<SoundClip>("Sounds/GUI/" + name);
            source.Pitch = pitch;
            source.Volume = 0.5f;
        });
    }
}
