using System.Numerics;
using System.Runtime.InteropServices;

namespace Segno.Engine;

/// <summary>The kind of collision between two colliders.</summary>
internal enum Meeting { None, Volume, Solid }

/// <summary>Collision detection: finds the colliders that touch, and tells both when a contact begins
/// and ends, in the order in which it happened on the way.</summary>
internal sealed class Touches
{
    // Solids that are nearer than this touch.
    private const float Skin = 0.01f;

    // Rounding at the joint of two pieces of way must not end a touch and begin it again.
    private const float Joint = 1e-4f;
    private const float BeforeAll = -1;

    private readonly Dictionary<Key, Touch> touches = [];
    private readonly List<News> news = [];

    // Sides whose listeners have heard of the contact, and how many of them make one contact together.
    private readonly HashSet<Side> told = [];
    private readonly Dictionary<Contactor, int> toldContacts = [];
    private long carriersSeen;

    // Beginnings of this step that no listener has heard of.
    private readonly Dictionary<Contactor, List<(int Index, Side Side)>> beginnings = [];

    // The contacts of the call that is being made.
    private readonly List<Side> group = [];
    private readonly List<SceneObject> hearers = [];
    private readonly List<Component> listeners = [];
    private long step;
    private int piece;

    /// <summary>The kind of collision when a collider of a body touches another one.</summary>
    public static Meeting Between(Collider own, Collider other)
    {
        if (own.IsTrigger && other.IsTrigger || Physics.AreSeparate(own.SceneObject.Layer, other.SceneObject.Layer)) return Meeting.None;
        if (own.IsTrigger || other.IsTrigger) return Meeting.Volume;
        return own.Carrier is { IsKinematic: false } || other.Carrier is { IsKinematic: false } ? Meeting.Solid : Meeting.None;
    }

    /// <summary>Of two bodies one looks for both: the led one, whose place is exact, else the one that went further.</summary>
    public static bool Looks(Body body, Collider other)
    {
        if (other.Carrier is not { } otherBody) return true;
        if (body.IsLed != otherBody.IsLed) return body.IsLed;
        return body.Reach != otherBody.Reach ? body.Reach > otherBody.Reach : body.CreationNumber < otherBody.CreationNumber;
    }

    public void BeginWay() => piece = 0;

    /// <summary>Notes what the body begins and ceases to touch on a straight piece of its way; the place is seen from where its colliders stand.</summary>
    public void Cross(Body body, List<Part> parts, Vector3 place, Vector3 way)
    {
        var span = CollectionsMarshal.AsSpan(parts);
        foreach (var own in body.Colliders)
        {
            var whole = own.Extent.Moved(place).Stretched(way).Grown(Skin);
            for (var i = 0; i < span.Length;)
            {
                var other = span[i].Collider;
                var meeting = Looks(body, other) ? Between(own, other) : Meeting.None;
                var (enter, exit, first) = (float.PositiveInfinity, float.NegativeInfinity, -1);
                // The triangles of a mesh follow each other; together they are one touch.
                for (; i < span.Length && ReferenceEquals(span[i].Collider, other); i++)
                {
                    if (meeting == Meeting.None || !whole.Touches(span[i].Extent)) continue;
                    if (!Crossing.Find(own.Shape.Moved(place), span[i].Shape, way, 1, meeting == Meeting.Solid ? Skin : 0, out var crossing)
                        || crossing.Exit <= Joint)
                        continue;
                    if (crossing.Enter < enter) (enter, first) = (crossing.Enter, i);
                    exit = Math.Max(exit, crossing.Exit);
                }

                if (meeting == Meeting.None) continue;
                if (Find(own, other, meeting == Meeting.Solid, first >= 0) is not { } touch) continue;
                touch.Step = step;
                if (first >= 0 && !touch.IsOn)
                {
                    enter = Math.Max(enter, 0);
                    if (meeting == Meeting.Solid) FindPoints(touch, own, span[first], place + way * enter);
                    Note(touch, true, enter);
                }

                if (touch.IsOn && exit < 1 - Joint) Note(touch, false, Math.Max(exit, 0));
            }
        }

        piece++;
    }

    /// <summary>Ends what no body has found any more, and calls the listeners.</summary>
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
                TellEnd(touch.One);
                TellEnd(touch.Other);
            }
            else if (touch.One.IsThere && touch.Other.IsThere)
            {
                TellBegin(i, touch.One);
                TellBegin(i, touch.Other);
            }
            else
            {
                // An earlier listener has switched one of them off: it never happened.
                touch.IsOn = false;
            }
        }

        foreach (var item in news)
            if (!item.Touch.IsOn) touches.Remove(item.Touch.Key);
        news.Clear();
        beginnings.Clear();
    }

    // In the order in which they happened; the order of those of one moment stays.
    private void Sort()
    {
        for (var i = 1; i < news.Count; i++)
        {
            if (news[i - 1].Time <= news[i].Time) continue;
            News[] sorted = [.. news.OrderBy(static item => item.Time)];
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
            if (side.IsTold) return;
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
        Span<Manifold.Point> points = stackalloc Manifold.Point[Manifold.MostPoints];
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

    // A collider that a led body steps on is ground, even where it comes from the side.
    private static float Stepping(Body body) => body.IsLed ? Walker.Stride : 0;

    private void Note(Touch touch, bool isBegin, float time)
    {
        touch.IsOn = isBegin;
        if (time != BeforeAll) time += piece;
        news.Add(new(touch, isBegin, time));
    }

    // All colliders of one body that meet the same object in this step make one contact.
    private void TellBegin(int index, Side side)
    {
        if (side.IsTold) return;
        var isKnown = HasTold(side);
        group.Clear();
        if (beginnings.Remove(side.Contactor, out var others))
            foreach (var (place, other) in others)
                if (place >= index && !other.IsTold) group.Add(other);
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

    private void TellEnd(Side side)
    {
        if (!side.IsTold) return;
        RefreshCarriers();
        side.IsTold = false;
        told.Remove(side);
        if (--toldContacts[side.Contactor] > 0) return;
        toldContacts.Remove(side.Contactor);
        group.Clear();
        group.Add(side);
        Call(side, null, isBegin: false);
    }

    private bool HasTold(Side side)
    {
        RefreshCarriers();
        return toldContacts.ContainsKey(side.Contactor);
    }

    private void NoteTold(Side side)
    {
        side.IsTold = true;
        told.Add(side);
        CountTold(side);
    }

    private void CountTold(Side side) => toldContacts[side.Contactor] = toldContacts.GetValueOrDefault(side.Contactor) + 1;

    // Colliders that come to another body belong to other contacts from then on.
    private void RefreshCarriers()
    {
        if (carriersSeen == Space.CarrierChanges) return;
        carriersSeen = Space.CarrierChanges;
        toldContacts.Clear();
        foreach (var side in told) CountTold(side);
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

    // On the colliders of the group, then on their bodies.
    private void FindListeners()
    {
        hearers.Clear();
        listeners.Clear();
        foreach (var side in group) Add(side.Own.SceneObject);
        foreach (var side in group)
            if (side.Own.Carrier is { } body) Add(body.SceneObject);

        void Add(SceneObject hearer)
        {
            if (hearers.Contains(hearer)) return;
            hearers.Add(hearer);
            foreach (var component in hearer.ComponentList)
                if (component is IContactListener or IVolumeListener) listeners.Add(component);
        }
    }

    private readonly record struct News(Touch Touch, bool IsBegin, float Time);

    // A collider that is switched off and on again between two steps, or changes from solid to trigger, begins a new touch.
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

    /// <summary>The touch as one of the two sees it.</summary>
    private sealed class Side(Touch touch, Collider own, Collider counterpart)
    {
        public readonly Touch Touch = touch;
        public readonly Collider Own = own;
        public readonly Collider Counterpart = counterpart;
        public ContactPoint[] Points = [];
        public Vector3 Speed;
        public bool IsTold;

        public bool IsThere => Own.IsRunning && !Own.IsGone;

        /// <summary>Equal for all sides that make one contact together.</summary>
        public Contactor Contactor => new((Component?)Own.Carrier ?? Own, Counterpart.SceneObject, Touch.IsSolid);
    }

    /// <summary>A body, or a collider without one, and the object that it touches.</summary>
    private readonly record struct Contactor(Component Own, SceneObject Counterpart, bool IsSolid);
}
