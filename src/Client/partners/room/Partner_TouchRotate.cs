using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Turns the partner when the player drags a finger over this view.</summary>
public sealed class Partner_TouchRotate : View
{
    const float DragTurn = 0.45f;                        // degrees for each unit

    CharacterSystem? _baseModel;

    protected override void OnEnable() =>
        _baseModel = CharacterManager.Instance.GetCharaterAncherTrans(GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex);

    protected override void OnDragged(Vector2 point, Vector2 by)
    {
        if (_baseModel.IsAlive()) _baseModel.Object.LocalRotation *= Pose.FromAngles(0, -by.X * DragTurn, 0);
    }

    protected override void OnDisable()
    {
        if (_baseModel.IsAlive()) _baseModel.Object.LocalRotation = Quaternion.Identity;
        _baseModel = null;
    }
}
