namespace Segno.Game;

/// <summary>Passes the drags of a scroll bar on to its list.</summary>
public sealed class ScrollbarHelper : Component, IBeginDrag, IDrag, IEndDrag
{
    [Authored] public ScrollRectHelper? scrollHelper;

    public ScrollBar? scrollbar => SceneObject.Get<ScrollBar>();

    public void Init(ScrollRectHelper list) => scrollHelper = list;

    public void BeginDrag(PointerEvent e) => scrollHelper.OrNull()?.BeginDrag(e);

    public void Drag(PointerEvent e) => scrollHelper.OrNull()?.Drag(e);

    public void EndDrag(PointerEvent e) => scrollHelper.OrNull()?.EndDrag(e);
}
