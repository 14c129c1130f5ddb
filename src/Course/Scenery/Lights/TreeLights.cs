namespace Segno.Game;

/// <summary>Lights on a tree that switch on when the line enters their volume, once in each run.</summary>
[ForLevels]
public sealed class TreeLights : Component, IVolumeListener
{
    private LevelBase? lvl;

    [Authored] public ParticleSystem ground = null!;
    [Authored] public ParticleSystem treeLights = null!;

    /// <summary>The point at which the light on the ground is aimed.</summary>
    [Authored] public Transform? GroundLightLookAt;

    public bool Enabled { get; set; }

    public void PlayAnimation()
    {
        ground.Play();
        treeLights.Play();
    }

    [SceneCallable]
    public void ResetAnimation()
    {
        Enabled = true;
        ground.Stop(clear: true);
        treeLights.Stop(clear: true);
    }

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (!Enabled || other.SceneObject.Get<Hero>() is null) return;
        PlayAnimation();
        Enabled = false;
    }

    protected override void Awake()
    {
        lvl = LevelsController.FocusedOrCurrentLevel;
        if (GroundLightLookAt != null) ground.Transform.LookAt(GroundLightLookAt.Position);
    }

    protected override void OnEnable()
    {
        if (lvl == null) return;
        Listen(lvl.OnReseted, ResetAnimation);
        Listen(LevelBase.LevelStarted, LevelStarted);
    }

    private void LevelStarted(LevelBase level) => Enabled = true;
}
