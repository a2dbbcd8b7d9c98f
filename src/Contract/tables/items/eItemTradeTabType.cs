/*
 * Numbers the trade tabs from 0; Max comes last and so equals their count, 6.
 */
namespace Brinecast.Contract;

public enum eItemTradeTabType { Rod, Reel, Lure, Line, PartnerItem, MaterialItem, Max }
