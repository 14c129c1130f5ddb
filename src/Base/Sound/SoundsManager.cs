/*
 * Collects the `SoundObject` components once in `Start`, then looks them up by object name for
 * each `Play`, so a call before `Start` finds nothing and stays silent.
 */
namespace Segno.Game;

/// <summary>Plays the sounds of its child objects by name. Muting only moves these objects away, so sounds can still be audible.</summary>
public sealed class SoundsManager : Component
{
    private const int MuteOffset = 200;
    private const float MuteDuration = 2;

    private List<SoundObject> soundObjects = [];
    private Tween? muteTween;
    private bool initialized;

    [Authored] private bool muted;

    public bool Muted
    {
        get => muted;
        set
        {
            if (muted != value) ToggleMute();
        }
    }

    public void ToggleMute()
    {
        muted = !muted;
        // Without this, a toggle during the movement would leave two tweens pulling the same Z
        // position towards 0 and 200.
        muteTween?.Kill();
        muteTween = Tween.LocalPosition(this, Transform, new(0, 0, muted ? MuteOffset : 0), MuteDuration, Axes.Z)
            .SetEase(Ease.InOutQuad)
            .OnComplete(() => muteTween = null);
    }

    /// <summary>
    /// If several objects share a name, only the first in the list plays; an unknown name is
    /// ignored.
    /// </summary>
    public void Play(string name, Vector3 position) => soundObjects.Find(sound => sound.SceneObject.Name == name).OrNull()?.Play(position);

    public void Play(SceneObject obj, string name) => Play(name, obj.Transform.Position);

    protected override void Start() => Initialize();

    private void Initialize()
    {
        if (initialized) return;
        initialized = true;
        soundObjects = SceneObject.FindAll<SoundObject>();
        if (muted) Transform.LocalPosition = new(0, 0, MuteOffset);
    }
}
