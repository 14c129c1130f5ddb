namespace Segno.Engine;

/// <summary>
/// The components with a certain callback, sorted by update order and then by age. Components can be added and removed while the callbacks run.
/// </summary>
internal sealed class UpdateList
{
    private readonly List<Component> members = [];
    private readonly List<Component> newcomers = [];
    private readonly HashSet<Component> leavers = [];

    public void Add(Component component) => newcomers.Add(component);

    public void Remove(Component component) => leavers.Add(component);

    /// <summary>Returns the components in the order of their callbacks. Components that are added or removed later are considered in the next call.</summary>
    public List<Component> Due()
    {
        if (newcomers.Count > 0)
        {
            members.AddRange(newcomers);
            newcomers.Clear();
            members.Sort(static (a, b) =>
                a.TypeInfo.Order != b.TypeInfo.Order ? a.TypeInfo.Order.CompareTo(b.TypeInfo.Order) : a.CreationNumber.CompareTo(b.CreationNumber));
        }

        if (leavers.Count > 0)
        {
            members.RemoveAll(leavers.Contains);
            leavers.Clear();
        }

        return members;
    }

    public void Clear()
    {
        members.Clear();
        newcomers.Clear();
        leavers.Clear();
    }
}
