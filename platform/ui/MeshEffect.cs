using Platform.Scene;

namespace Platform.UI;

/// <summary>Changes the triangles of the picture or text on its object before they are drawn.</summary>
public abstract class MeshEffect : SceneComponent
{
    /// <param name="mesh">Three vertices make a triangle, two triangles a letter or a piece of a picture. What comes later lies on top.</param>
    public abstract void ModifyMesh(List<Vertex> mesh);
}
