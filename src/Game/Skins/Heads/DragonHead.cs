/*
 * Filters the ground events with one flag, which is true from the first report of a jump until the
 * next landing. Repeated calls in between do not reach the base class. `Awake` separately fills a
 * pool of tail objects.
 */
namespace Segno.Game;

/// <summary>A head that reports each jump and each landing only once.</summary>
public sealed class DragonHead : CustomizedHead
{
    private readonly List<SceneObject> tailUnused = [];
    private bool canTriggerBackgroundTouched;

    /// <summary>Number of objects in the pool: <see cref="tailPrefab"/> and its copies.</summary>
    [Authored] public int tailPoolCount = 50;
    [Authored] public SceneObject? tailPrefab;

    public override void Init()
    {
        // After this reset, a landing is passed on only if a jump came before it.
        canTriggerBackgroundTouched = false;
        base.Init();
    }

    public override void BackgroundLeaved(SceneObject? ground)
    {
        if (canTriggerBackgroundTouched) return;
        canTriggerBackgroundTouched = true;
        base.BackgroundLeaved(ground);
    }

    public override void BackgroundTouched(Contact? contact)
    {
        if (!canTriggerBackgroundTouched) return;
        canTriggerBackgroundTouched = false;
        base.BackgroundTouched(contact);
    }

    protected override void Awake()
    {
        if (tailPrefab == null) return;
        tailPrefab.IsActive = false;
        // The prefab itself is the first entry, so a count of 50 makes 49 copies.
        tailUnused.Add(tailPrefab);
        while (tailUnused.Count < tailPoolCount) tailUnused.Add(tailPrefab.Clone(tailPrefab.Parent));
    }
}
