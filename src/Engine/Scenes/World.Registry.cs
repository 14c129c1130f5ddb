namespace Segno.Engine;

// Lists of all components in the world, for searches by type and for callbacks.
public static partial class World
{
    private const int DestroysPerCleanup = 500;

    private static readonly Dictionary<Type, ComponentsOfType> ByType = [];

    // For each searched type: the component lists of the type itself and of its derived types.
    private static readonly Dictionary<Type, ComponentsOfType[]> Known = [];
    private static int deaths;
    private static int forgottenDeaths;
    private static readonly Queue<Component> PendingStarts = [];
    private static readonly UpdateList Updates = new();
    private static readonly UpdateList LateUpdates = new();
    private static readonly UpdateList PhysicsSteps = new();

    /// <summary>The number of components in the world.</summary>
    internal static int PartCount { get; private set; }

    /// <summary>Runs <c>Start</c> on all new components that are enabled on active objects, until none is left.</summary>
    public static void RunPendingStarts()
    {
        if (PendingStarts.Count == 0) return;
        // A `Start` callback can create further components, or run this method again. Components that are disabled or on inactive objects are skipped
        // here, and queued again when they begin to run.
        while (PendingStarts.TryDequeue(out var component))
            if (component.IsRunning && !component.IsStarted && !component.IsGone && !LevelBudget.Stops(component)) component.CallStart();
    }

    /// <summary>Returns the first component of the type in tree order, even if it is disabled. Inactive objects are skipped by default.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        Component? first = null;
        foreach (var roll in RollsOf(typeof(T)))
            foreach (var component in roll.Living())
                if (Counts(component, includeInactive) && (first is null || Compare(component, first) < 0))
                    first = component;
        return first as T;
    }

    /// <summary>Returns all components of the type in tree order. Inactive objects are skipped by default.</summary>
    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<Component>();
        foreach (var roll in RollsOf(typeof(T)))
            foreach (var component in roll.Living())
                if (Counts(component, includeInactive)) found.Add(component);
        found.Sort(Compare);
        return found.ConvertAll(component => (component as T)!);
    }

    public static SceneObject? FindObject(string name, bool includeInactive = false) => FindObject(member => member.Name == name, includeInactive);

    public static SceneObject? FindByTag(string tag, bool includeInactive = false) => FindObject(member => member.Tag == tag, includeInactive);

    internal static void QueueStart(Component component) => PendingStarts.Enqueue(component);

    internal static void RunUpdates()
    {
        foreach (var component in Updates.Due()) if (IsDue(component)) component.CallUpdate();
    }

    internal static void RunLateUpdates()
    {
        foreach (var component in LateUpdates.Due()) if (IsDue(component)) component.CallLateUpdate();
    }

    internal static void RunPhysicsSteps()
    {
        foreach (var component in PhysicsSteps.Due()) if (IsDue(component)) component.CallPhysicsStep();
    }

    internal static void Register(Component component)
    {
        // If a tree was removed from the world and returns now, its components are still registered.
        if (component.IsRegistered) return;
        component.IsRegistered = true;
        PartCount++;
        if (!ByType.TryGetValue(component.GetType(), out var roll))
        {
            ByType[component.GetType()] = roll = new();
            Known.Clear();
        }

        roll.Members.Add(component);
        if (component.TypeInfo.HasUpdate) Updates.Add(component);
        if (component.TypeInfo.HasLateUpdate) LateUpdates.Add(component);
        if (component.TypeInfo.HasPhysicsStep) PhysicsSteps.Add(component);
    }

    internal static void Unregister(Component component)
    {
        deaths++;
        if (component.IsRegistered) PartCount--;
        component.IsRegistered = false;
        if (component.TypeInfo.HasUpdate) Updates.Remove(component);
        if (component.TypeInfo.HasLateUpdate) LateUpdates.Remove(component);
        if (component.TypeInfo.HasPhysicsStep) PhysicsSteps.Remove(component);
    }

    // Removes destroyed components from the lists in `ByType` as soon as there are many. Without this, a list that is never searched would keep them in memory,
    // level after level.
    private static void ForgetFinished()
    {
        if (deaths - forgottenDeaths < DestroysPerCleanup) return;
        forgottenDeaths = deaths;
        foreach (var roll in ByType.Values) roll.Living();
    }

    private static void ResetRegistry()
    {
        PartCount = 0;
        ByType.Clear();
        Known.Clear();
        PendingStarts.Clear();
        Updates.Clear();
        LateUpdates.Clear();
        PhysicsSteps.Clear();
    }

    private static ComponentsOfType[] RollsOf(Type type)
    {
        if (!Known.TryGetValue(type, out var rolls)) Known[type] = rolls = CollectRolls(type);
        return rolls;
    }

    // Collects the component lists for a type. This is a separate method, because a lambda in `RollsOf` would allocate memory at each call.
    private static ComponentsOfType[] CollectRolls(Type type) => [.. ByType.Where(entry => entry.Key.IsAssignableTo(type)).Select(static entry => entry.Value)];

    private static SceneObject? FindObject(Func<SceneObject, bool> matches, bool includeInactive)
    {
        foreach (var scene in Loaded)
            foreach (var root in scene.RootList)
                if (Search(root) is { } found) return found;
        return null;

        SceneObject? Search(SceneObject here)
        {
            LevelBudget.Spend();
            if (here.IsGone || !includeInactive && !here.IsOn) return null;
            if (matches(here)) return here;
            foreach (var child in here.ChildList)
                if (Search(child) is { } found) return found;
            return null;
        }
    }

    private static bool IsDue(Component component) => component.IsRunning && component.IsStarted && !component.IsGone && !LevelBudget.Stops(component);

    private static bool Counts(Component component, bool includeInactive)
    {
        LevelBudget.Spend();
        return !component.IsGone && (component.SceneObject.IsOn || includeInactive && component.SceneObject.Scene is not null);
    }

    // Compares two components in tree order.
    private static int Compare(Component a, Component b) =>
        ReferenceEquals(a.SceneObject, b.SceneObject) ? a.CreationNumber.CompareTo(b.CreationNumber) : IsBefore(a.SceneObject, b.SceneObject) ? -1 : 1;

    private static bool IsBefore(SceneObject a, SceneObject b)
    {
        if (!ReferenceEquals(a.Scene, b.Scene)) return Loaded.IndexOf(a.Scene!) < Loaded.IndexOf(b.Scene!);
        int depthA = Depth(a), depthB = Depth(b);
        var (upA, upB) = (a, b);
        for (var d = depthA; d > depthB; d--) upA = upA.Parent!;
        for (var d = depthB; d > depthA; d--) upB = upB.Parent!;
        if (ReferenceEquals(upA, upB)) return depthA < depthB;
        while (!ReferenceEquals(upA.Parent, upB.Parent)) (upA, upB) = (upA.Parent!, upB.Parent!);
        return upA.SiblingIndex < upB.SiblingIndex;

        static int Depth(SceneObject member)
        {
            var depth = 0;
            for (var above = member.Parent; above is not null; above = above.Parent) depth++;
            return depth;
        }
    }

    // All components of one type. Destroyed ones are removed together later, because removing each one separately would be slow.
    private sealed class ComponentsOfType
    {
        private int destroyedCountSeen;

        public List<Component> Members { get; } = [];

        public List<Component> Living()
        {
            if (destroyedCountSeen != deaths) Members.RemoveAll(static member => member.IsFinished);
            destroyedCountSeen = deaths;
            return Members;
        }
    }
}
