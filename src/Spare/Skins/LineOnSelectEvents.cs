namespace Segno.Game;

/// <summary>
/// Raises one of two signals, depending on whether `lineChanageList` contains the skin of the line. Checks this at the start and after each change of
/// the skin.
/// </summary>
[ForLevels]
public sealed class LineOnSelectEvents : Component
{
    [Authored] public bool activate = true;
    [Authored] public List<LineCustomizationNames> lineChanageList = [];

    /// <summary>Raised if the list contains the skin that the line wears.</summary>
    [Authored] public Signal onLineChanageThisSelection { get; set; } = new();
    [Authored] public Signal onLineNotChanageThisSelection { get; set; } = new();

    /// <summary>The delay of the check at the start, in frames.</summary>
    [Authored] public int WaitingInit = 3;

    protected override void Start()
    {
        if (LineCustomizationController.Instance is not { } skins) return;
        Listen(skins.OnLineChanaged, Check);
        MethodInvoker.Instance.CallAfterFrames(CheckFirst, WaitingInit);
    }

    private void CheckFirst(object[] args)
    {
        if (this != null && LineCustomizationController.Instance?.CurrentSettings.OrNull() is { } worn) Check(worn.Type);
    }

    private void Check(LineCustomizationNames type)
    {
        if (activate) (lineChanageList.Contains(type) ? onLineChanageThisSelection : onLineNotChanageThisSelection).Raise();
    }
}
