namespace Segno.Game;

/// <summary>An older order of the offers under a result.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSort : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int Priority { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        Priority = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="EndPanelPackageShowSort_EndPanelPackageSort"/>.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSortModel : LocalModel<EndPanelPackageShowSort_EndPanelPackageSort, int>
{
    public override string Filename => nameof(EndPanelPackageShowSort_EndPanelPackageSort);

    public override int GetBeanKey(EndPanelPackageShowSort_EndPanelPackageSort row) => row.Id;
}
