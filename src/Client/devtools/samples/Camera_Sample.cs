/*
 * Builds the play's scene over a sea backdrop, puts a partner in it and starts at the Ready view;
 * the buttons then shake the camera or move it to a view by index.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Tries out the camera's views of a play, over the play's own scene.</summary>
public sealed class Camera_Sample : View
{
    public override void ShowSample()
    {
        Model.Put("Map/World_503");
        Model.Put("Sky/Water_503", scale: 40);
        InGameScene.Build();
        var scene = World.Current.Scenes.Active;
        // Throws if the active scene has no LandingLine.
        scene.Find("LandingLine")!.SetActive(false);
        Model.Put("Object/Wren", scene.Find("Partner"), new(1.55f, 0.52f, 0.6f), 215);
        CV_Camera.Instance.CameraControllerMotos(PlayView.Ready, false, 0);
    }

    void ButtonCameraShake() => CV_Camera.Instance.CameraControllerShake(0.1f, 1, 0.5f, 2);
    void ButtonCameraIndex(int index) => CV_Camera.Instance.CameraControllerMotos(index, true, 1.5f);
}
