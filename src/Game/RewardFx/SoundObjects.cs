namespace Segno.Game;

/// <summary>Creates the objects that play the sounds of the interface and of the course.</summary>
internal static class SoundObjects
{
    public static void BuildInterface(SceneObject parent)
    {
        new SceneObject("GuiSounds", parent).Add<GuiSoundManager>();
        new SceneObject("UiSounds", parent).Add<UiSounds>();
    }

    // Creates the sounds of the course. They have the same volume everywhere, because the camera is always near the line.
    public static void BuildCenter(SceneObject parent)
    {
        var root = new SceneObject("SoundCenter", parent);
        var music = new SceneObject("Music", root).Add<SoundsManager>();
        var sounds = new SceneObject("Sounds", root).Add<SoundsManager>();
        AddSound(sounds, "Collision", 2);
        AddSound(sounds, "Fall", 1);
        AddSound(sounds, "Water", 2);
        for (var tone = SoundCenter.Tones.From; tone <= SoundCenter.Tones.To; tone++) AddSound(sounds, "Diamond", 2, tone);
        root.Add<SoundCenter>(center => (center.Music, center.Sounds) = (music, sounds));
    }

    private static void AddSound(SoundsManager manager, string name, int count, int tone = 0)
    {
        var sound = new SceneObject(SoundCenter.Toned(name, tone), manager.SceneObject);
        var origin = new SceneObject("Origin", sound);
        origin.Add<SoundSource>(source => (source.Clip, source.Pitch) = (Resources.Load<SoundClip>("sounds/" + name), SoundCenter.Pitch(tone)));
        sound.Add<SoundObject>(component => (component.Origin, component.PoolCount) = (origin, count));
    }
}
