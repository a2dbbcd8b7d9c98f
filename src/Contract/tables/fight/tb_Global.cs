/*
 * One number per global setting; IsPercent only marks it, nothing here divides DefaultValue.
 */
namespace Brinecast.Contract;

public class tb_Global : BaseTable<tb_Global>
{
    public float DefaultValue;
    public int IsPercent;
}
