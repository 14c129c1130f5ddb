namespace Segno.Game;

/// <summary>Lets things in the world answer to what the line wears.</summary>
[ForLevels]
public sealed class LineOnSelectEvents : Component
{
    [Authored] public bool activate = true;
    [Authored] public List<LineCustomizationNames> lineChanageList = [];

    /// <summary>The line wears one of the list.</summary>
    [Authored] public Signal onLineChanageThisSelection { get; set; } = new();
    [Authored] public Signal onLineNotChanageThisSelection { get; set; } = new();

    /// <summary>Frames from the start to the first look.</summary>
    [Authored] public int WaitingInit = 3;

    protected override void Start()
    {
        if (LineCustomizationController.Instance is not { } skins) return;
        Listen(skins.OnLineChanaged, Check);
        MethodInvoker.Instance.CallAfterFrames(CheckFirst, WaitingInit);
    }

    private void CheckFirst(object[] args)
    {
        if (this != null && LineCustomizationController.Instance?.CurrentSettings.OrNone() is { } worn) Check(worn.Type);
    }

    private void Check(LineCustomizationNames type)
    {
        if (activate) (lineChanageList.Contains(type) ? onLineChanageThisSelection : onLineNotChanageThisSelection).Raise();
    }
}
