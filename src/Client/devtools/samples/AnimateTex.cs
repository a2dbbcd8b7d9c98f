using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A flip-book: shows the tiles of its mesh's texture one after the other, row by row.</summary>
public sealed class AnimateTex : Component
{
    public int uvAnimationTileX = 24, uvAnimationTileY = 1;
    public float framesPerSecond = 10;

    protected override void OnUpdate()
    {
        int frame = (int)(Time.Now * framesPerSecond % (uvAnimationTileX * uvAnimationTileY));
        float width = 1f / uvAnimationTileX, height = 1f / uvAnimationTileY;
        GetComponent<MeshRenderer>()!.Motion = new(frame % uvAnimationTileX * width, frame / uvAnimationTileX * height, width, height);
    }
}
