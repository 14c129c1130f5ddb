/*
 * Keeps items in a binary tree of boxes, so that a search by box or ray can collect candidates
 * without testing each item. Items sit in the leaves, and a fork has two children and a box around
 * both. Adding puts a new fork above a chosen neighbour, removing takes a fork out, and the boxes
 * above are then recalculated up to the root. Nodes refer to each other by array index, so a leaf
 * keeps its handle while the tree changes shape.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>A tree of bounding boxes for the broad phase of collision detection. A search skips every branch whose box it does not reach.</summary>
internal sealed class BoundsTree<T>
{
    private const int None = -1;

    private Node[] nodes = new Node[64];
    private int used;
    private int root = None;
    /// <summary>
    /// Free slots form a chain through their `Parent` fields, and the slot freed last is reused
    /// first.
    /// </summary>
    private int firstFree = None;

    /// <summary>Adds an item and returns the handle that removes it.</summary>
    public int Add(T item, in Extent extent)
    {
        var leaf = Take();
        nodes[leaf] = new() { Extent = extent, Item = item, Parent = None, Left = None, Right = None };
        if (root == None)
        {
            root = leaf;
            return leaf;
        }

        var sibling = FindSibling(extent);
        var fork = Take();
        var above = nodes[sibling].Parent;
        // The fork has no box yet. `Tidy` calculates it from the children, so the links must be
        // complete before that call.
        nodes[fork] = new() { Parent = above, Left = sibling, Right = leaf };
        if (above == None) root = fork;
        else Replace(above, sibling, fork);
        nodes[sibling].Parent = nodes[leaf].Parent = fork;
        Tidy(fork);
        return leaf;
    }

    /// <summary>
    /// Needs a handle that has not been removed yet, because a freed slot can be reused for another
    /// node.
    /// </summary>
    public void Remove(int leaf)
    {
        var fork = nodes[leaf].Parent;
        Free(leaf);
        if (fork == None)
        {
            root = None;
            return;
        }

        var sibling = nodes[fork].Left == leaf ? nodes[fork].Right : nodes[fork].Left;
        var above = nodes[fork].Parent;
        nodes[sibling].Parent = above;
        Free(fork);
        if (above == None)
        {
            root = sibling;
            return;
        }

        Replace(above, fork, sibling);
        Tidy(above);
    }

    /// <summary>
    /// The reference points into the node array. Read it before the next `Add` or `Remove`, which
    /// can replace the array or clear the slot.
    /// </summary>
    public ref readonly Extent ExtentOf(int leaf) => ref nodes[leaf].Extent;

    public void Find(in Extent near, List<T> found)
    {
        if (root != None) Find(root, near, found);
    }

    /// <summary>Finds the items whose boxes the ray hits. No component of `direction` may be 0.</summary>
    public void Find(Vector3 origin, Vector3 direction, float length, List<T> found)
    {
        if (root != None) Find(root, origin, Vector3.One / direction, length, found);
    }

    private void Find(int here, in Extent near, List<T> found)
    {
        ref readonly var node = ref nodes[here];
        if (!node.Extent.Touches(near)) return;
        if (node.Left == None)
        {
            found.Add(node.Item);
            return;
        }

        Find(node.Left, near, found);
        Find(node.Right, near, found);
    }

    private void Find(int here, Vector3 origin, Vector3 inverse, float length, List<T> found)
    {
        ref readonly var node = ref nodes[here];
        var one = (node.Extent.Min - origin) * inverse;
        var other = (node.Extent.Max - origin) * inverse;
        var (near, far) = (Vector3.Min(one, other), Vector3.Max(one, other));
        // The ray is inside the box from the last entry to the first exit of the three axes, in
        // multiples of `direction`. If these are 2 and 4, a `length` of 1 misses the box. A
        // negative `enter` with a positive `exit` is a hit, because the ray starts inside.
        var (enter, exit) = (Math.Max(Math.Max(near.X, near.Y), near.Z), Math.Min(Math.Min(far.X, far.Y), far.Z));
        if (enter > exit || exit < 0 || enter > length) return;
        if (node.Left == None)
        {
            found.Add(node.Item);
            return;
        }

        Find(node.Left, origin, inverse, length, found);
        Find(node.Right, origin, inverse, length, found);
    }

    // Finds the node that becomes the neighbour of a new box. It prefers nodes that grow little to include the new box.
    private int FindSibling(in Extent extent)
    {
        var here = root;
        while (nodes[here].Left != None)
        {
            var surface = nodes[here].Extent.Surface;
            var together = nodes[here].Extent.With(extent).Surface;
            var (left, right) = (Growth(nodes[here].Left, extent), Growth(nodes[here].Right, extent));
            // Stopping costs a fork of surface `together`; descending costs this box's growth plus
            // the cheaper child. With `surface` 10, `together` 14 and children 12 and 11, 14 is
            // less than 4 + 11, so the search stops. With 9 instead of 11 it descends to the
            // right.
            if (together < together - surface + Math.Min(left, right)) break;
            here = left < right ? nodes[here].Left : nodes[here].Right;
        }

        return here;
    }

    private float Growth(int child, in Extent extent)
    {
        var together = nodes[child].Extent.With(extent).Surface;
        // Pairing with a leaf creates a new box, so its whole surface counts. An inner box exists
        // already, so only its growth counts.
        return nodes[child].Left == None ? together : together - nodes[child].Extent.Surface;
    }

    private void Tidy(int here)
    {
        for (; here != None; here = nodes[here].Parent)
        {
            var (left, right) = (nodes[here].Left, nodes[here].Right);
            nodes[here].Extent = nodes[left].Extent.With(nodes[right].Extent);
            // A swap keeps the same leaves below `here`, so the box just calculated stays valid.
            if (!Swap(here, left, right)) Swap(here, right, left);
        }
    }

    // Swaps `child` with a child of `inner` if that makes the box of `inner` smaller. Smaller boxes make searches faster.
    private bool Swap(int here, int inner, int child)
    {
        var (left, right) = (nodes[inner].Left, nodes[inner].Right);
        if (left == None) return false;
        var withLeft = nodes[child].Extent.With(nodes[left].Extent);
        var withRight = nodes[child].Extent.With(nodes[right].Extent);
        var leftStays = withLeft.Surface < withRight.Surface;
        if (Math.Min(withLeft.Surface, withRight.Surface) >= nodes[inner].Extent.Surface) return false;
        // The child that makes the smaller box with `child` stays in `inner`; the other one takes
        // the place of `child` directly below `here`.
        var rising = leftStays ? right : left;
        Replace(here, child, rising);
        Replace(inner, rising, child);
        nodes[inner].Extent = leftStays ? withLeft : withRight;
        return true;
    }

    private void Replace(int parent, int child, int newChild)
    {
        if (nodes[parent].Left == child) nodes[parent].Left = newChild;
        else nodes[parent].Right = newChild;
        nodes[newChild].Parent = parent;
    }

    private int Take()
    {
        if (firstFree != None)
        {
            var index = firstFree;
            firstFree = nodes[index].Parent;
            return index;
        }

        if (used == nodes.Length) Array.Resize(ref nodes, used * 2);
        return used++;
    }

    private void Free(int index)
    {
        // Overwriting the node also drops its item, so the array does not keep a removed object
        // alive.
        nodes[index] = new() { Parent = firstFree };
        firstFree = index;
    }

    private struct Node
    {
        public Extent Extent;
        public T Item;
        public int Parent;
        public int Left;
        public int Right;
    }
}
