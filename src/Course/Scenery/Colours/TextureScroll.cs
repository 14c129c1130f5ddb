namespace Segno.Game;

/// <summary>Base of components that scroll a texture from one offset to another. They start at their trigger time in the song.</summary>
public abstract class TextureScroll : TimeAnimator
{
    private Vector2 offsetDev;

    [Authored] public Vector2 initOffset;
    [Authored] public Vector2 EndOffset;

    /// <summary>Duration of one scroll in seconds.</summary>
    [Authored] public float duration;

    /// <summary>The material to scroll. `Init` can replace it with the result of <see cref="FindMaterial"/>.</summary>
    [Authored] public Material? material { get; set; }

    /// <summary>Whether the scroll has started and has not ended yet. Also true while it is paused.</summary>
    protected bool startAni { get; set; }

    /// <summary>The progress of the scroll in seconds.</summary>
    protected float time { get; set; }

    /// <summary>Whether `StartAni` continues from the current <see cref="time"/> instead of 0.</summary>
    protected virtual bool KeepsTime => false;

    public override void Init(LevelBase _level)
    {
        if (!WasTriggered)
        {
            material = FindMaterial();
            SetToStartPos(false);
        }

        base.Init(_level);
    }

    [SceneCallable]
    public void SetToStartPos(bool force)
    {
        if (material is null) return;
        (startAni, time) = (false, 0);
        Show();
    }

    [SceneCallable]
    public void StartAni()
    {
        if (!KeepsTime) time = 0;
        startAni = true;
        offsetDev = EndOffset - initOffset;
    }

    protected abstract Material? FindMaterial();

    /// <summary>Called at the end of the scroll. By default, the scroll starts again.</summary>
    protected virtual void Arrived() => time = 0;

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        StartAni();
    }

    protected override void Update()
    {
        if (!startAni) return;
        if (material is null)
        {
            startAni = false;
            return;
        }

        time += Clock.FrameTime;
        Show();
        if (time >= duration) Arrived();
    }

    protected void Show()
    {
        if (material is not null) material.TextureOffset = initOffset + offsetDev * (time == 0 ? 0 : Maths.SafeRatio(time, duration));
    }
}
