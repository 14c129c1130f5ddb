namespace Segno.Game;

/// <summary>A head that reacts to landings only after the line has left the ground for the first time.</summary>
public sealed class RockLineHead : CustomizedHead
{
    private bool canTriggerBackgroundTouched;

    public override void Init()
    {
        canTriggerBackgroundTouched = false;
        base.Init();
    }

    public override void BackgroundLeaved(SceneObject? ground)
    {
        canTriggerBackgroundTouched = true;
        base.BackgroundLeaved(ground);
    }

    public override void BackgroundTouched(Contact? contact)
    {
        if (canTriggerBackgroundTouched) base.BackgroundTouched(contact);
    }
}
