namespace Brinecast.Contract;

public class tb_TensionDamage : BaseTable<tb_TensionDamage>
{
    public int DamagePinGroup, PositionOrder;
    public int PositionRate; // percent of the tension bar
    public float LinePositionX, LinePositionY, LineRotationZ;
}
