namespace Segno.Game;

/// <summary>A diamond on the course.</summary>
[ForLevels]
[IgnoredMembers("started")]
public sealed class Diamont : Component, IVolumeListener, IContactListener
{
    private const float TurnSpeed = 40;

    private MeshRenderer mr = null!;
    private bool isEnabled = true;

    [Authored] public Mesh DiamontMesh = null!;
    [Authored] public Material CheckPointMat = null!;

    /// <summary>Plays when the diamond is taken. The particle system of the first child object replaces it.</summary>
    [Authored] public ParticleSystem? TakeCheckBox;

    /// <summary>The song time in seconds at which the line passes the diamond. If this is not above 0, the time is calculated from the position.</summary>
    [Authored] public float ManuallySetDimondTime;
    [Authored] public string GemCollectSound = "";

    public bool IsCollected { get; private set; }

    /// <summary>The song time in seconds at which the line passes the diamond.</summary>
    public float DiamontTime { get; set; }

    /// <summary>Prepares the diamond for a run. A collected diamond stays collected until <see cref="Restart"/>.</summary>
    public void Init()
    {
        FindTime();
        if (SceneObject.Children.Count > 0) TakeCheckBox = SceneObject.Children[0].Get<ParticleSystem>();
        mr = SceneObject.Get<MeshRenderer>() is { } present ? present : SceneObject.Add<MeshRenderer>();
        mr.Mesh = DiamontMesh;
        mr.SharedMaterial = CheckPointMat;
        mr.IsEnabled = isEnabled && !IsCollected;
        Transform.Rotation = Quaternion.Identity;
        if (TakeCheckBox != null) TakeCheckBox.Play();
        if (TakeCheckBox != null && SceneObject.IsActiveInTree) After(0.1f, RefreshParticles);
        else RefreshParticles();
    }

    /// <summary>Makes the diamond collectable again.</summary>
    public void Restart()
    {
        isEnabled = true;
        IsCollected = false;
        RefreshParticles();
        mr.IsEnabled = true;
    }

    public void RefreshParticles()
    {
        foreach (var particles in SceneObject.FindAll<ParticleSystem>()) particles.Stop(clear: true);
    }

    public void HandleCollision(SceneObject other)
    {
        if (IsCollected) return;
        if (isEnabled && other.Get<Hero>() is { } hero)
        {
            IsCollected = true;
            hero.CheckpointReached(this);
            RunEffects.Instance?.Flash(Transform.Position, CheckPointMat.Color);
            if (GemCollectSound.Length > 0) SoundCenter.Instance?.PlaySound(GemCollectSound, Transform.Position);
        }
        else if (other.Get<EagleMovement>() is not null)
        {
            isEnabled = false;
        }
        else
        {
            return;
        }

        mr.IsEnabled = false;
        if (TakeCheckBox != null) TakeCheckBox.Play();
    }

    void IVolumeListener.VolumeEntered(Collider other) => HandleCollision(other.SceneObject);

    void IContactListener.ContactBegan(Contact contact) => HandleCollision(contact.Other.SceneObject);

    protected override void Update() => Transform.Rotate(new(0, TurnSpeed * Clock.FrameTime, 0), inWorld: true);

    private void FindTime()
    {
        if (ManuallySetDimondTime > 0) DiamontTime = ManuallySetDimondTime;
        else if (LevelsController.FocusedOrCurrentLevel.OrNull() is not { } level) DiamontTime = LevelBase.GetZPosTime(null, Transform.Position.Z);
        else if (level.TimeAtDepth(Transform.Position.Z) is { } time) DiamontTime = time;
    }
}
