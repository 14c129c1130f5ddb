namespace Segno.Engine;

// The components in the world: for searches by type, and for the callbacks of each frame.
public static partial class World
{
    private const int DeathsToForget = 500;
    private const int MostSearched = 2_000_000;

    private static readonly Dictionary<Type, Roll> ByType = [];

    // For each type that was asked for, the rolls of all types that count as it.
    private static readonly Dictionary<Type, Roll[]> Known = [];
    private static bool areSearchesLimited;
    private static int deaths;
    private static int forgottenDeaths;
    private static readonly Queue<Component> PendingStarts = [];
    private static readonly UpdateList Updates = new();
    private static readonly UpdateList LateUpdates = new();
    private static readonly UpdateList PhysicsSteps = new();

    /// <summary>Runs every due <c>Start</c> until none is left.</summary>
    public static void RunPendingStarts()
    {
        if (PendingStarts.Count == 0) return;
        var isLimit = LimitSearches();
        // A start may create more, or ask for them itself; those that wait for their object come back when it is switched on.
        while (PendingStarts.TryDequeue(out var component))
            if (component.IsRunning && !component.IsStarted && !component.IsGone) component.CallStart();
        if (isLimit) FreeSearches();
    }

    /// <summary>First component of the type on an active object, disabled ones included.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        Component? first = null;
        foreach (var roll in RollsOf(typeof(T)))
            foreach (var component in roll.Living())
                if (Counts(component, includeInactive) && (first is null || Compare(component, first) < 0))
                    first = component;
        return first as T;
    }

    /// <summary>All components of the type in tree order.</summary>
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

    /// <summary>
    /// While components begin, all of them together may look at so many objects, or a level with thousands that each look through all of it would hold up
    /// the game. False inside of another limit.
    /// </summary>
    internal static bool LimitSearches()
    {
        if (areSearchesLimited) return false;
        SceneObject.SearchesLeft = MostSearched;
        return areSearchesLimited = true;
    }

    internal static void FreeSearches()
    {
        if (SceneObject.SearchesLeft < 0) Log.Warning("What begins here searches for too much: some of it finds nothing");
        SceneObject.SearchesLeft = long.MaxValue;
        areSearchesLimited = false;
    }

    internal static void QueueStart(Component component) => PendingStarts.Enqueue(component);

    internal static void RunUpdates()
    {
        foreach (var component in Updates.Due()) if (component.IsRunning && component.IsStarted && !component.IsGone) component.CallUpdate();
    }

    internal static void RunLateUpdates()
    {
        foreach (var component in LateUpdates.Due()) if (component.IsRunning && component.IsStarted && !component.IsGone) component.CallLateUpdate();
    }

    internal static void RunPhysicsSteps()
    {
        foreach (var component in PhysicsSteps.Due()) if (component.IsRunning && component.IsStarted && !component.IsGone) component.CallPhysicsStep();
    }

    internal static void Register(Component component)
    {
        // It comes back with a tree that had been taken out of the world.
        if (component.IsRegistered) return;
        component.IsRegistered = true;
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
        if (component.TypeInfo.HasUpdate) Updates.Remove(component);
        if (component.TypeInfo.HasLateUpdate) LateUpdates.Remove(component);
        if (component.TypeInfo.HasPhysicsStep) PhysicsSteps.Remove(component);
    }

    // Nobody may ever read a roll again, and the members of many a level would stay in memory with it.
    private static void ForgetFinished()
    {
        if (deaths - forgottenDeaths < DeathsToForget) return;
        forgottenDeaths = deaths;
        foreach (var roll in ByType.Values) roll.Living();
    }

    private static void ResetRegistry()
    {
        ByType.Clear();
        Known.Clear();
        PendingStarts.Clear();
        Updates.Clear();
        LateUpdates.Clear();
        PhysicsSteps.Clear();
    }

    private static Roll[] RollsOf(Type type)
    {
        if (!Known.TryGetValue(type, out var rolls)) Known[type] = rolls = CollectRolls(type);
        return rolls;
    }

    // On its own, as its lambda would cost memory with every question.
    private static Roll[] CollectRolls(Type type) => [.. ByType.Where(entry => entry.Key.IsAssignableTo(type)).Select(static entry => entry.Value)];

    private static SceneObject? FindObject(Func<SceneObject, bool> matches, bool includeInactive)
    {
        foreach (var scene in Loaded)
            foreach (var root in scene.RootList)
                if (Search(root) is { } found) return found;
        return null;

        SceneObject? Search(SceneObject here)
        {
            if (--SceneObject.SearchesLeft < 0 || here.IsGone || !includeInactive && !here.IsOn) return null;
            if (matches(here)) return here;
            foreach (var child in here.ChildList)
                if (Search(child) is { } found) return found;
            return null;
        }
    }

    private static bool Counts(Component component, bool includeInactive) =>
        !component.IsGone && (component.SceneObject.IsOn || includeInactive && component.SceneObject.Scene is not null);

    // In tree order.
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

    // Finished components are struck off when the roll is next read, so that the end of a level costs no search for each of them.
    private sealed class Roll
    {
        private int deathsSeen;

        public List<Component> Members { get; } = [];

        public List<Component> Living()
        {
            if (deathsSeen != deaths) Members.RemoveAll(static member => member.IsFinished);
            deathsSeen = deaths;
            return Members;
        }
    }
}
