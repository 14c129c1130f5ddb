using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>The kind of contact between two colliders.</summary>
internal enum ContactKind { None, Volume, Solid }

/// <summary>Finds touching colliders, and informs the listeners on both sides when a contact begins or ends.</summary>
internal sealed class Touches
{
    // Solid colliders count as touching if the gap between them is at most this, in world units.
    private const float Skin = 0.01f;

    // The tolerance for the times of contacts. It keeps a rounding error between two successive movements of a body from ending a contact.
    private const float Joint = 1e-4f;
    private const float BeforeAll = -1;

    private readonly Dictionary<Key, Touch> touches = [];
    private readonly List<PendingContact> news = [];

    // `reported` holds the contacts that have been reported to listeners and have not ended. `toldContacts` counts them for each group
    // of contacts.
    private readonly HashSet<Side> reported = [];
    private readonly Dictionary<Contactor, int> toldContacts = [];
    private long carriersSeen;

    // The contacts that began in this step and have not been reported yet.
    private readonly Dictionary<Contactor, List<(int Index, Side Side)>> beginnings = [];

    // The contacts that are being reported together.
    private readonly List<Side> group = [];
    private readonly List<SceneObject> notifiedObjects = [];
    private readonly List<Component> listeners = [];
    private long step;
    private int piece;

    /// <summary>Returns how two colliders react to each other: as solid bodies, as a trigger, or not at all.</summary>
    public static ContactKind Between(Collider own, Collider other)
    {
        if (own.IsTrigger && other.IsTrigger || Physics.AreSeparate(own.SceneObject.Layer, other.SceneObject.Layer)) return ContactKind.None;
        if (own.IsTrigger || other.IsTrigger) return ContactKind.Volume;
        return own.Carrier is { IsKinematic: false } || other.Carrier is { IsKinematic: false } ? ContactKind.Solid : ContactKind.None;
    }

    /// <summary>Returns whether `body` checks for a contact with `other`. Of two bodies, only one checks, so that no contact is found twice.</summary>
    public static bool Looks(Body body, Collider other)
    {
        if (other.Carrier is not { } otherBody) return true;
        if (body.IsMovedByCode != otherBody.IsMovedByCode) return body.IsMovedByCode;
        return body.Reach != otherBody.Reach ? body.Reach > otherBody.Reach : body.CreationNumber < otherBody.CreationNumber;
    }

    public void BeginWay() => piece = 0;

    /// <summary>
    /// Records the contacts that begin or end while the body moves by `way`. `place` is the offset of the start from the stored positions of the
    /// body's colliders.
    /// </summary>
    public void Cross(Body body, List<Part> parts, Vector3 place, Vector3 way)
    {
        var span = CollectionsMarshal.AsSpan(parts);
        foreach (var own in body.Colliders)
        {
            var whole = own.Extent.Moved(place).Stretched(way).Grown(Skin);
            for (var i = 0; i < span.Length;)
            {
                var other = span[i].Collider;
                var meeting = Looks(body, other) ? Between(own, other) : ContactKind.None;
                var (enter, exit, first) = (float.PositiveInfinity, float.NegativeInfinity, -1);
                // The triangles of one mesh collider are neighbours in the list and count as one contact.
                for (; i < span.Length && ReferenceEquals(span[i].Collider, other); i++)
                {
                    if (meeting == ContactKind.None || !whole.Touches(span[i].Extent)) continue;
                    if (!Crossing.Find(own.Shape.Moved(place), span[i].Shape, way, 1, meeting == ContactKind.Solid ? Skin : 0, out var crossing)
                        || crossing.Exit <= Joint)
                        continue;
                    if (crossing.Enter < enter) (enter, first) = (crossing.Enter, i);
                    exit = Math.Max(exit, crossing.Exit);
                }

                if (meeting == ContactKind.None) continue;
                if (Find(own, other, meeting == ContactKind.Solid, first >= 0) is not { } touch) continue;
                touch.Step = step;
                if (first >= 0 && !touch.IsOn)
                {
                    enter = Math.Max(enter, 0);
                    if (meeting == ContactKind.Solid) FindPoints(touch, own, span[first], place + way * enter);
                    Note(touch, true, enter);
                }

                if (touch.IsOn && exit < 1 - Joint) Note(touch, false, Math.Max(exit, 0));
            }
        }

        piece++;
    }

    /// <summary>Ends the contacts that were not found again in this step, and calls the listeners.</summary>
    public void Tell()
    {
        foreach (var touch in touches.Values)
            if (touch.IsOn && touch.Step != step) Note(touch, false, BeforeAll);
        step++;
        if (news.Count == 0) return;

        Sort();
        GroupBeginnings();
        for (var i = 0; i < news.Count; i++)
        {
            var touch = news[i].Touch;
            if (!news[i].IsBegin)
            {
                RaiseContactEnd(touch.One);
                RaiseContactEnd(touch.Other);
            }
            else if (touch.One.IsThere && touch.Other.IsThere)
            {
                RaiseContactBegin(i, touch.One);
                RaiseContactBegin(i, touch.Other);
            }
            else
            {
                // One of the colliders has been disabled or destroyed, so this contact is not reported.
                touch.IsOn = false;
            }
        }

        foreach (var item in news)
            if (!item.Touch.IsOn) touches.Remove(item.Touch.Key);
        news.Clear();
        beginnings.Clear();
    }

    // Sorts the events by time and keeps the order of simultaneous ones.
    private void Sort()
    {
        for (var i = 1; i < news.Count; i++)
        {
            if (news[i - 1].Time <= news[i].Time) continue;
            PendingContact[] sorted = [.. news.OrderBy(static item => item.Time)];
            news.Clear();
            news.AddRange(sorted);
            return;
        }
    }

    private void GroupBeginnings()
    {
        beginnings.Clear();
        for (var i = 0; i < news.Count; i++)
        {
            if (!news[i].IsBegin) continue;
            Add(i, news[i].Touch.One);
            Add(i, news[i].Touch.Other);
        }

        void Add(int index, Side side)
        {
            if (side.IsReported) return;
            if (!beginnings.TryGetValue(side.Contactor, out var group)) beginnings[side.Contactor] = group = [];
            group.Add((index, side));
        }
    }

    private Touch? Find(Collider own, Collider other, bool isSolid, bool isThere)
    {
        var (one, two) = own.CreationNumber < other.CreationNumber ? (own, other) : (other, own);
        var key = new Key(one, two, isSolid, own.Entry + other.Entry);
        if (!touches.TryGetValue(key, out var touch) && isThere) touch = touches[key] = new(key);
        return touch;
    }

    private static void FindPoints(Touch touch, Collider own, in Part part, Vector3 place)
    {
        Span<Manifold.Point> points = stackalloc Manifold.Point[Manifold.MaxPoints];
        var shape = own.Shape.Moved(place);
        var count = Manifold.Find(shape, part.Shape, Skin * 2, Stepping(own.Carrier!), points, out var normal);
        if (count == 0) points[count++] = new(part.Shape.Nearest(shape.Center), 0);
        var (mine, its) = ReferenceEquals(touch.One.Own, own) ? (touch.One, touch.Other) : (touch.Other, touch.One);
        (mine.Points, its.Points) = (new ContactPoint[count], new ContactPoint[count]);
        for (var i = 0; i < count; i++)
        {
            mine.Points[i] = new(points[i].Position, normal, own, part.Collider);
            its.Points[i] = new(points[i].Position, -normal, part.Collider, own);
        }

        its.Speed = own.Carrier!.Impact - (part.Collider.Carrier is { } carrier ? carrier.Impact : default);
        mine.Speed = -its.Speed;
    }

    // Returns the height of the highest edge onto which the body can step, or 0 if it cannot step up.
    private static float Stepping(Body body) => body.IsMovedByCode ? BodySweep.Stride : 0;

    private void Note(Touch touch, bool isBegin, float time)
    {
        touch.IsOn = isBegin;
        if (time != BeforeAll) time += piece;
        news.Add(new(touch, isBegin, time));
    }

    // Reports the beginning of a contact to the listeners of one side. Contacts of one body with the same object that begin in this step are reported
    // together.
    private void RaiseContactBegin(int index, Side side)
    {
        if (side.IsReported) return;
        var isKnown = HasReported(side);
        group.Clear();
        if (beginnings.Remove(side.Contactor, out var others))
            foreach (var (place, other) in others)
                if (place >= index && !other.IsReported) group.Add(other);
        foreach (var other in group) NoteTold(other);
        if (side.Touch.IsSolid)
        {
            var points = group.Count == 1 ? side.Points : [.. group.SelectMany(static other => other.Points)];
            Call(side, new() { Other = side.Counterpart, Points = points, RelativeVelocity = side.Speed }, isBegin: true);
        }
        else if (!isKnown)
        {
            Call(side, null, isBegin: true);
        }
    }

    private void RaiseContactEnd(Side side)
    {
        if (!side.IsReported) return;
        RefreshCarriers();
        side.IsReported = false;
        reported.Remove(side);
        if (--toldContacts[side.Contactor] > 0) return;
        toldContacts.Remove(side.Contactor);
        group.Clear();
        group.Add(side);
        Call(side, null, isBegin: false);
    }

    private bool HasReported(Side side)
    {
        RefreshCarriers();
        return toldContacts.ContainsKey(side.Contactor);
    }

    private void NoteTold(Side side)
    {
        side.IsReported = true;
        reported.Add(side);
        CountTold(side);
    }

    private void CountTold(Side side) => toldContacts[side.Contactor] = toldContacts.GetValueOrDefault(side.Contactor) + 1;

    // Contacts are grouped by body. Groups them again if a collider now belongs to another body.
    private void RefreshCarriers()
    {
        if (carriersSeen == Space.CarrierChanges) return;
        carriersSeen = Space.CarrierChanges;
        toldContacts.Clear();
        foreach (var side in reported) CountTold(side);
        GroupBeginnings();
    }

    private void Call(Side side, Contact? contact, bool isBegin)
    {
        FindListeners();
        foreach (var listener in listeners)
        {
            if (listener.IsGone || !listener.SceneObject.IsOn) continue;
            try
            {
                if (side.Touch.IsSolid && listener is IContactListener toucher)
                {
                    if (isBegin) toucher.ContactBegan(contact!);
                    else toucher.ContactEnded(side.Counterpart);
                }
                else if (!side.Touch.IsSolid && listener is IVolumeListener visitor)
                {
                    if (isBegin) visitor.VolumeEntered(side.Counterpart);
                    else visitor.VolumeLeft(side.Counterpart);
                }
            }
            catch (Exception exception)
            {
                Log.Caught(exception, $"{listener.GetType().Name} in a contact on {listener.SceneObject.Path}");
            }
        }
    }

    // Finds the listeners for the contacts in `group`: first on the objects of the colliders, then on the objects of their bodies.
    private void FindListeners()
    {
        notifiedObjects.Clear();
        listeners.Clear();
        foreach (var side in group) Add(side.Own.SceneObject);
        foreach (var side in group)
            if (side.Own.Carrier is { } body) Add(body.SceneObject);

        void Add(SceneObject hearer)
        {
            if (notifiedObjects.Contains(hearer)) return;
            notifiedObjects.Add(hearer);
            foreach (var component in hearer.ComponentList)
                if (component is IContactListener or IVolumeListener) listeners.Add(component);
        }
    }

    private readonly record struct PendingContact(Touch Touch, bool IsBegin, float Time);

    // Identifies a contact of two colliders. `Entries` changes when one of them is enabled again, so that a new contact begins.
    private readonly record struct Key(Collider One, Collider Other, bool IsSolid, long Entries);

    private sealed class Touch
    {
        public readonly Key Key;
        public readonly Side One;
        public readonly Side Other;
        public bool IsOn;
        public long Step;

        public Touch(Key key)
        {
            Key = key;
            One = new(this, key.One, key.Other);
            Other = new(this, key.Other, key.One);
        }

        public bool IsSolid => Key.IsSolid;
    }

    /// <summary>A contact from the view of one of its two colliders.</summary>
    private sealed class Side(Touch touch, Collider own, Collider counterpart)
    {
        public readonly Touch Touch = touch;
        public readonly Collider Own = own;
        public readonly Collider Counterpart = counterpart;
        public ContactPoint[] Points = [];
        public Vector3 Speed;
        public bool IsReported;

        public bool IsThere => Own.IsRunning && !Own.IsGone;

        /// <summary>
        /// The group of this contact: all contacts of the same kind between one body and one object. The end is reported when the last contact of the
        /// group ends.
        /// </summary>
        public Contactor Contactor => new((Component?)Own.Carrier ?? Own, Counterpart.SceneObject, Touch.IsSolid);
    }

    /// <summary>
    /// Identifies a group of contacts. `Own` is a body, or a collider without an active body. `Counterpart` is the object that touches it.
    /// </summary>
    private readonly record struct Contactor(Component Own, SceneObject Counterpart, bool IsSolid);
}
